using Host;
using Qel.Shared;

/// <summary>What the screens tell about the boss of a dungeon.</summary>
public readonly record struct RaidBoss(DungeonTable Dungeon)
{
    private const int LastDifficultyText = 50_026_001;

    public BattleLevelTable Level => BattleLevelTable.GetData(Dungeon.Index);
    public UnitTable Unit => UnitTable.GetData(Level.MonIdx1);
    public UnitSkinTable Skin => UnitSkinTable.GetData(Unit.Skin);

    public string Title => Skin.Title.zorLevelString();
    public string Name => Unit.Name.zorLevelString();
    public string Description => Dungeon.DungeonDesc.zorLevelString();

    public string StandardPower => Utill.GetNumericString(Dungeon.StandardBattlePower);
    public string MinimumPower => Rounded(Dungeon.BattlePowerGap01);
    public string RecommendedPower => Rounded(Dungeon.BattlePowerGap02);

    /// <summary>What a party must be ready for: not his three plain blows, which look alike.</summary>
    public List<int> Skills =>
        [
            .. new[]
            {
                Unit.UltimateSkill,
                Unit.ActSkill,
                Unit.ActSkill2,
                Unit.PasSkill01,
                Unit.PasSkill02,
                Unit.PasSkill03,
                Unit.PasSkill04,
                Unit.PasSkill05,
            }.Where(static skill => skill > 0 && !SkillSystem.SkillType.IsNormalAttack(skill)),
        ];

    /// <summary>In the world raid he never falls.</summary>
    public string Health =>
        Dungeon.eDungeonType == DungeonType.WorldRaid ? "<size=40>∞</size>" : string.Format("{0}/{0}", Utill.GetNumericString(MaxHP));

    public int MaxHP
    {
        get
        {
            var status = new StatusCalculator();
            status.CalcMonsterStatus(Unit, Level.BossLv, Level.BossEvolve);
            return status.MaxHP;
        }
    }

    public static RaidBoss Of(int dungeonIndex) => new(DungeonTable.GetData(dungeonIndex));

    public static RaidBoss Of(BossRaidTable row, int difficulty) => Of(row.DungeonIndex[difficulty]);

    /// <summary>The number that the last would have belongs to another text.</summary>
    public static string DifficultyName(int difficulty) =>
        (
            difficulty == (int)Qel.Logics.Dungeon.Difficulty.Abyss5 ? LastDifficultyText : Texts.FirstDifficulty + difficulty
        ).zorSystemString();

    /// <summary>The skill that the boss has only from Hell upwards; 0 without one.</summary>
    public int SpecialSkill(int difficulty) => difficulty >= (int)Qel.Logics.Dungeon.Difficulty.Hell ? Math.Max(0, Unit.PasSkill05) : 0;

    private string Rounded(short percent) => Utill.GetNumericString((int)MathF.Round(Dungeon.PowerShare(percent)));
}
