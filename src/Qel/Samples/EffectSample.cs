using Host;

namespace Qel.Samples;

/// <summary>Every kind of particle effect with somebody in the middle of it.</summary>
static class EffectSample
{
    private static readonly string[] paths =
        ["fire", "explosion", "lightning", "ice", "heal", "poison", "smoke", "slash", "arrow", "beam", "magic", "coin", "victory", "touch", "hit", "anything"];

    public static void Open()
    {
        Stage.Open("meadow", new(0, 6.6f, -11.5f), new(0, .4f, -.4f), 33);
        for (int i = 0; i < paths.Length; i++)
        {
            var place = new System.Numerics.Vector3((i % 4 - 1.5f) * 3.1f, 0, (1.5f - i / 4) * 2.7f);
            Stage.Unit("imp?element=fire&seed=" + i, place, 205).Transform.LocalScale = new(.7f);
            var effect = new SceneObject(paths[i]).AddComponent<Effect>();
            (effect.Path, effect.Loop, effect.Length) = (paths[i], true, 1);
            effect.Transform.Position = place;
            effect.Transform.WorldAngles = new(0, 90, 0);
            effect.Play();
        }
    }
}
