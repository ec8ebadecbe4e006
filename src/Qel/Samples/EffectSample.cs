using Host;

namespace Qel.Samples;

/// <summary>Every kind of particle effect with somebody in the middle of it.</summary>
static class EffectSample
{
    private static readonly string[] paths =
        ["fire", "explosion", "lightning", "ice", "heal", "poison", "smoke", "slash", "arrow", "beam", "magic", "coin", "victory", "touch", "hit", "anything"];

    private static readonly string[] aboveHead = ["stun", "sleep", "silence", "taunt", "blind"];
    private static readonly string[] conditions =
        [.. aboveHead, "shield", "invincible", "regrowth", "bind", "burn", "poison", "bleed", "frost", "shock", "up_attack", "down_attack"];

    public static void Open() => Show(paths, "");

    public static void OpenConditions() => Show(conditions, "effect/");

    private static void Show(string[] names, string folder)
    {
        Stage.Open("meadow", new(0, 6.6f, -11.5f), new(0, .4f, -.4f), 33);
        for (int i = 0; i < names.Length; i++)
        {
            var place = new System.Numerics.Vector3((i % 4 - 1.5f) * 3.1f, 0, (1.5f - i / 4) * 2.7f);
            Stage.Unit("imp?element=fire&seed=" + i, place, 205).Transform.LocalScale = new(.7f);
            var effect = new SceneObject(names[i]).AddComponent<Effect>();
            (effect.Path, effect.Loop, effect.Length) = (folder + names[i], true, 1);
            effect.Transform.Position = place with { Y = aboveHead.Contains(names[i]) ? 1.5f : 0 };
            effect.Transform.WorldAngles = new(0, 90, 0);
            effect.Play();
        }
    }
}
