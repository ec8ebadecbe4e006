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

    private static readonly string[] hits =
        ["hit_cut", "hit_blow", "hit_pierce", "hit_magic", "hit_fire", "hit_water", "hit_wood", "hit_light", "hit_dark", "heal", "up_attack", "curse", "shock", "poison", "venom", "hit_page"];

    private static readonly string[] ultimates = ["burst_fire", "burst_water", "burst_wood", "burst_light", "burst_dark", "burst_rain", "burst_thunder", "burst_swarm", "burst_volley", "quake", "comet"];
    private static readonly string[] marvels = ["tome", "arrow", "shade", "crest", "chime", "sting", "ink", "ray"];

    public static void Open() => Show(paths, "");

    public static void OpenHits() => Show(hits, "effect/");

    public static void OpenUltimates() => Show(ultimates, "effect/");

    public static void OpenMarvels() => Show(marvels, "grand/");

    public static void OpenConditions() => Show(conditions, "effect/");

    private static void Show(string[] names, string folder)
    {
        Stage.Open("meadow", new(0, 6.6f, -11.5f), new(0, .4f, -.4f), 39);
        int columns = names.Length > 5 ? 4 : names.Length, rows = (names.Length + columns - 1) / columns;
        for (int i = 0; i < names.Length; i++)
        {
            var place = new System.Numerics.Vector3((i % columns - (columns - 1) / 2f) * 3.1f, 0, ((rows - 1) / 2f - i / columns) * 2.7f);
            Stage.Unit("imp?element=fire&seed=" + i, place, 205).Transform.LocalScale = new(.7f);
            var effect = new SceneObject(names[i]).AddComponent<Effect>();
            (effect.Path, effect.Loop, effect.Length) = (folder + names[i], true, 1);
            effect.Transform.Position = place with { Y = aboveHead.Contains(names[i]) ? 1.5f : names[i].Contains("hit") ? .75f : 0 };
            effect.Transform.WorldAngles = new(0, 90, 0);
            effect.Play();
        }
    }
}
