/// <summary>Any battle that can be started.</summary>
/// <remarks>
/// The key tells where a battle belongs. Story stages: world, difficulty from 0, chapter and two digits for the stage, as in 10101.
/// Floors of the infinity tower: 900000 + 100 * zone + floor. Side stories: 1000000 + 10000 * world + 100 * chapter + stage.
/// Skill lists hold skill keys with ";" between them.
/// </remarks>
[Table(11)]
public partial class DungeonTable
{
    public partial int Index { get; set; }
    public partial int DungeonName { get; set; }
    public partial int DungeonDesc { get; set; }
    public partial short DungeonType { get; set; }
    [Default(1)] public partial sbyte DungeonGrade { get; set; }
    [Default("-1")] public partial string DungeonSkillHero { get; set; }
    [Default("-1")] public partial string DungeonSkillMonster { get; set; }
    [Default(1)] public partial sbyte DungeonMain { get; set; }
    [Default("BattleProtoMap")] public partial string DungeonResources { get; set; }
    [Default(-1)] public partial short DailyLimite { get; set; }
    [Default("dungeon/episode_1")] public partial string IconFolder { get; set; }
    [Default("101")] public partial string Icon { get; set; }
    [Default(1)] public partial short NeedLevel { get; set; }
    [Default(1)] public partial short NeedEnergy { get; set; }
    [Default(-1)] public partial int NeedItem { get; set; }
    [Default(-1)] public partial sbyte NeedItemNum { get; set; }
    [Default(1001)] public partial int Droplink { get; set; }
    [Default(-1)] public partial int Droplink_GroupID { get; set; }
    [Default(-1)] public partial int GetHeroUI { get; set; }
    [Default(2000)] public partial int StandardBattlePower { get; set; }
    [Default(10)] public partial short BattlePowerGap01 { get; set; }
    [Default(25)] public partial short BattlePowerGap02 { get; set; }
    [Default("bgm_battle")] public partial string DungeonBgm { get; set; }
    public partial string TJFEnter { get; set; }
    public partial string TJFComplete { get; set; }
    public partial string TJPEnter { get; set; }
    public partial string TJPSuccess { get; set; }
    public partial string TJPFail { get; set; }
    public partial string TmxAdsEnter { get; set; }
    public partial string TmxAdsEnd { get; set; }
    public partial short PrismatelType { get; set; }

    public DungeonType eDungeonType => (DungeonType)DungeonType;
    public PrismatelType ePrismatelType => (PrismatelType)PrismatelType;
}
