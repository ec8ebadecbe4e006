using Host;

namespace Rendering;

[Pending("the look of each place")]
public static partial class RenderManager
{
    public static ZoneType currentZoneType_ = ZoneType.Lobby;

    public static bool isDialogueProcessing_;
    public static bool isVirtualCamera_;

    [Pending("the look of each place")]
    public static bool Initialize()
    {
        Pending.Note();
        return true;
    }

    [Pending("the look of each place")]
    public static QualityLevel GetQualityLevel()
    {
        Pending.Note();
        return QualityLevel.Middle;
    }

    [Pending("the look of each place")]
    public static void SetQualityLevel(QualityLevel level) => Pending.Note();

    [Pending("the look of each place")]
    public static bool ApplyQuality(QualityLevel level, bool force, Sun? light)
    {
        Pending.Note();
        Hardware.Detail = (PictureDetail)level;
        return true;
    }

    [Pending("the look of each place")]
    public static void Refresh(ZoneType zone, eMainViewType view) => Pending.Note();

    [Pending("the look of each place")]
    public static void DisableAllPostProcess() => Pending.Note();

    [Pending("the look of each place")]
    public static void SetRenderStateBegin() => Pending.Note();

    [Pending("the look of each place")]
    public static void SetRenderStateEnd() => Pending.Note();

    [Pending("the look of each place")]
    public static void ForceCameraFilterOff() => Pending.Note();

    [Pending("the look of each place")]
    public static void RecoveryLayer(ModelData model) => Pending.Note();

    public static ZoneType GetZoneType() => currentZoneType_;
    public static void SetZoneType(ZoneType zone) => currentZoneType_ = zone;

    /// <summary>The place that a view shows, whatever its own setting says.</summary>
    public static ZoneType ZoneTypeCorrection(ZoneType zone, eMainViewType view) => view switch
    {
        eMainViewType.HeroListView => ZoneType.Hero,
        eMainViewType.TownView => ZoneType.Lobby,
        eMainViewType.GachaView or eMainViewType.GachaResultView => ZoneType.Gacha,
        eMainViewType.LobbyCompetitionView or eMainViewType.RaidView or eMainViewType.BattlePvPView or
            eMainViewType.BattleRaidView or eMainViewType.BattleDeathMatchView or eMainViewType.BattleWorldRaidView => ZoneType.Raid,
        eMainViewType.MazeView or eMainViewType.BattleStageView => ZoneType.Game,
        eMainViewType.BattleScenarioView => ZoneType.Scenario,
        _ => zone,
    };

    [Pending("the look of scripted battles")]
    public static void SetDirectionScene(bool isOn) => Pending.Note();
}
