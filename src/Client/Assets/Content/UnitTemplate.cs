using System.Numerics;
using static System.FormattableString;

/// <summary>All that a character's template says.</summary>
/// <param name="Model">What the drawing side knows the body by.</param>
/// <param name="Moves">The folder of its movements.</param>
/// <param name="Bones">Named points, as the body stands at rest.</param>
public sealed record UnitTemplate(string Name, string Model, string Moves, float Height, float Radius,
    IReadOnlyList<Model_AniInfo> Movements, IReadOnlyList<ClipCue> Cues, IReadOnlyList<(string Name, Vector3 At)> Bones)
{
    private const float LargestHero = 2.1f; // the stages are made for them; who is larger is shown smaller
    private const string Swinging = "HatTip|HairBack|HairR|HairL|Cape1|Tail1";

    /// <summary>How high he floats above the ground.</summary>
    public float Hover { get; init; }

    /// <summary>How high his head goes, with all that he wears on it; for others than heroes their height.</summary>
    public float Crown { get; init; } = 1.6f;

    /// <summary>The effect that is always about him, if any.</summary>
    public string? Aura { get; init; }

    /// <summary>What his spells consist of.</summary>
    public string Matter { get; init; } = "";

    /// <summary>How a creature's own blow lands, with its colour.</summary>
    public string Blow { get; init; } = "";

    /// <summary>The element's name in small letters.</summary>
    public string Element { get; init; } = "";

    /// <summary>For a character that no pack holds: each movement takes a second and strikes halfway, so that he can fight all the
    /// same.</summary>
    public static UnitTemplate Plain(string name)
    {
        eAniPrefix[] loops =
        [
            eAniPrefix.idle,
            eAniPrefix.idle2,
            eAniPrefix.run,
            eAniPrefix.groggy,
            eAniPrefix.dstay,
            eAniPrefix.casting1,
            eAniPrefix.casting2,
        ];
        eAniPrefix[] others =
        [
            eAniPrefix.spawn,
            eAniPrefix.hit,
            eAniPrefix.hit2,
            eAniPrefix.dstart,
            eAniPrefix.dend,
            eAniPrefix.death,
            eAniPrefix.win,
            eAniPrefix.emotion1,
        ];
        return new(name, "unit/" + name, "sword", 1.7f, 0.5f,
            [.. loops.Concat(others).Concat(Strikes).Select(type => new Model_AniInfo(type, 1, loops.Contains(type)))],
            [.. Strikes.Select(static type => new ClipCue(type, eEffectType.HitPoint, ClipEventUtill.DefaultFPS / 2))], []);
    }

    /// <summary>The movements that deal a blow.</summary>
    public static IReadOnlyList<eAniPrefix> Strikes { get; } =
    [eAniPrefix.attack1, eAniPrefix.attack2, eAniPrefix.skill1, eAniPrefix.skill2, eAniPrefix.skill3, eAniPrefix.skill4, eAniPrefix.skill5];

    public string ToText()
    {
        string view = Invariant($"detailSize_={MathF.Max(1, Height / LargestHero)} detailZoomSize_={MathF.Max(1, Height / LargestHero)}")
            + " detailEmotionAni_=emotion1 detailInitAngleY_=184 detailZoomPosX_=0 detailZoomHeight_=0 detailInitZoomAngleY_=184 LobbyCameraFov_=34";
        string effects =
            Aura == null ? "" : $" ModelEffectInfos={eModelEffectType.LobbyEffect}:{Aura}|{eModelEffectType.BattleEffect}:{Aura}";
        return Invariant($"""
            {Name}
              + ModelData ChildModel=@{Name}_model height_={Height} hover_={Hover:0.##} crown_={Crown:0.##} radius_={Radius:0.##} matter_={Matter} blow_={Blow} element_={Element} {view} aniInfoList_={string.Join('|', Movements)} dynamicBones_={Swinging} useRagdollDead_={Height <= LargestHero}
              + Ragdoll
              + ModelEffect{effects}
              + AnimationClipEventManager Cues={string.Join('|', Cues)}
              {Name}_model
                + ModelRenderer Model={Model}
                + Animator Prefix={Moves}/
            """) + string.Concat(Bones.Select(static bone => Invariant($"\n    {bone.Name} at={bone.At.X:0.###},{bone.At.Y:0.###},{bone.At.Z:0.###}")));
    }
}
