using System.Collections;
using System.Numerics;
using Device;
using Host;

/// <summary>Behind the victor of a raid its boss sways on his feet, in the place where he was fought.</summary>
internal static class BeatenBoss
{
    /// <summary>Where the boss stands, from the camera that looks at the victor: between him and the sheet.</summary>
    private const float Away = 11, Aside = -2.3f, AsideIfLow = -1.5f, FadeTime = 0.8f;

    /// <summary>The boss towers over the victor, so that his face is seen whole.</summary>
    private const float Tall = 2.8f, Smallest = 1.05f, Largest = 1.2f;

    public static IEnumerator Appear(RaidBoss boss)
    {
        if (VirtualCamera.Live is not { } view || view.Follow is not { } victor) yield break;
        var camera = Camera.Main;
        var (eye, turn) = view.Pose(camera == null ? DeviceManager.DefaultAspectRatio : camera.Aspect);
        var ahead = Vector3.Transform(Vector3.UnitZ, turn);
        ahead = Vector3.Normalize(ahead with { Y = 0 });
        var body = new SceneObject("beaten boss").AddComponent<ModelRenderer>();
        body.Model = "unit/" + boss.Skin.Model;
        float crown = MathF.Max(body.Crown, 1), size = Math.Clamp(Tall / crown, Smallest, Largest);
        // The face of a low one is beside the victor instead of above him.
        float aside = crown * Largest < Tall ? AsideIfLow : Aside;
        var at = eye + Away * ahead + aside * Vector3.Cross(Vector3.UnitY, ahead);
        body.SceneObject.AddComponent<Animator>().Play("groggy");
        (body.Transform.Position, body.Transform.Rotation) = (at with { Y = victor.Position.Y }, Angles.LookRotation(-ahead));
        body.Transform.LocalScale = new(size);
        // The boss disappears with the battle.
        body.Transform.SetParent(view.Transform, keepWorldPlace: true);
        for (float passed = 0; passed < FadeTime && body != null; passed += Clock.UnscaledDelta)
        {
            body.SetNumber("fade", passed / FadeTime);
            yield return null;
        }
        if (body != null) body.SetNumber("fade", 1);
    }
}
