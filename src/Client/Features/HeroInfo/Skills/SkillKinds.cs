using Qel.Shared;
using QelNotify;

/// <summary>What kind a skill is for its unit: its name, and the voice that goes with it.</summary>
internal static class SkillKinds
{
    private const int LineText = 1659;

    public static string NameOf(UnitTable unit, int skill) => PositionOf(unit, skill) switch
    {
        SkillPlaces.Ultimate => Texts.UltimateSkill.zorSystemString(),
        SkillPlaces.Active => Texts.FirstActive.zorSystemString(),
        SkillPlaces.Active2 => Texts.SecondActive.zorSystemString(),
        SkillPlaces.Rank => Texts.RankSkill.zorSystemString(),
        SkillPlaces.Line => LineText.zorSystemString(),
        _ => "",
    };

    /// <summary>A skill without a movement of its own can't be watched.</summary>
    public static bool CanPlay(int skill) => TryGetMovement(skill, out _);

    /// <summary>Whoever stands on the stage shows the skill.</summary>
    public static void Play(UnitTable unit, int skill)
    {
        if (!TryGetMovement(skill, out var movement)) return;
        var message = PlayHeroDetailsSkillAni.TempInstance;
        message.aniType = movement;
        message.soundType = PositionOf(unit, skill) switch
        {
            SkillPlaces.Ultimate => Utill.RandomBool() ? eSkillSound.cut1_voice : eSkillSound.cut2_voice,
            SkillPlaces.Active => eSkillSound.active1_voice,
            SkillPlaces.Active2 => eSkillSound.active2_voice,
            SkillPlaces.Rank => eSkillSound.passive_voice,
            _ => default,
        };
        message.BroadCast();
    }

    private static bool TryGetMovement(int skill, out eAniPrefix movement) =>
        Enum.TryParse(SkillTable.table_.FindData(skill)?.AnimClip, out movement);

    private static int PositionOf(UnitTable unit, int skill) => skill == unit.UltimateSkill ? SkillPlaces.Ultimate
        : SkillPlaces.Of(unit).FirstOrDefault(place => place.Skill == skill, (Position: -1, Skill: 0)).Position;
}
