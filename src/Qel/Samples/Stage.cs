using System.Numerics;
using Host;

namespace Qel.Samples;

/// <summary>What the samples have in common: a place, a camera and somebody to look at.</summary>
static class Stage
{
    public static Camera Open(string place, Vector3 eye, Vector3 target, float angle)
    {
        var camera = new SceneObject("camera") { Tag = "MainCamera" }.AddComponent<Camera>();
        camera.FieldOfView = angle;
        camera.Transform.Position = eye;
        camera.Transform.LookAt(target);
        new SceneObject(place).AddComponent<ModelRenderer>().Model = "place/" + place;
        return camera;
    }

    public static ModelRenderer Unit(string look, Vector3 at, float yaw, string? clip = null)
    {
        var unit = new SceneObject(look).AddComponent<ModelRenderer>();
        unit.Model = "unit/" + look;
        unit.Transform.Position = at;
        unit.Transform.WorldAngles = new(0, yaw, 0);
        if (clip is not null) unit.SceneObject.AddComponent<Animator>().Play(clip);
        return unit;
    }
}
