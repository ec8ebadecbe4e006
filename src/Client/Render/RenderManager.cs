using Device;
using Host;

namespace Rendering;

/// <summary>The one door to how things are drawn: the quality, the kind of place, and effects on models and on the whole picture.</summary>
public static partial class RenderManager
{
    public static ZoneType currentZoneType_ = ZoneType.Lobby;

    /// <summary>While either is on, nothing fades out of the camera's way.</summary>
    public static bool isDialogueProcessing_, isVirtualCamera_;

    private static QualityLevel qualityLevel_ = QualityLevel.Middle;
    private static bool initialized_;

    static RenderManager() => World.OnReset(static () =>
    {
        (currentZoneType_, qualityLevel_) = (ZoneType.Lobby, QualityLevel.Middle);
        initialized_ = isDialogueProcessing_ = isVirtualCamera_ = isDirectionScene = false;
    });

    /// <summary>A cut-scene or a scripted battle is running, and the quality stays as it is.</summary>
    public static bool isDirectionScene { get; private set; }

    public static bool IsHighQualityZone => currentZoneType_ is ZoneType.Lobby or ZoneType.Login or ZoneType.Hero;

    public static bool Initialize()
    {
        if (initialized_) return true;
        DeviceManager.Initialize();
        GlintManager.SetEffectCountMode(true, GlintManager.eEffectCountMode.Default);
        GlintManager.SetEffectCountMode(false, GlintManager.eEffectCountMode.Count_Half);
        return initialized_ = true;
    }

    public static QualityLevel GetQualityLevel() => qualityLevel_;

    /// <summary>Smooth edges, the shapes of shadows, bloom and the scenery's effects follow from it.</summary>
    /// <param name="force">Takes even a quality that the machine can't afford.</param>
    public static bool ApplyQuality(QualityLevel level, bool force)
    {
        if (isDirectionScene) return false;
        qualityLevel_ = force || level < DeviceManager.GetMaxQualityLevel() ? level : DeviceManager.GetMaxQualityLevel();
        Hardware.Detail = qualityLevel_;
        FXAgent.Show(qualityLevel_ > QualityLevel.Low);
        return true;
    }

    public static ZoneType GetZoneType() => currentZoneType_;

    public static void SetZoneType(ZoneType zone) => currentZoneType_ = zone;

    /// <summary>When a view has been entered.</summary>
    public static void Refresh(ZoneType zone, eMainViewType view)
    {
        Initialize();
        if (zone == ZoneType.None) return;
        currentZoneType_ = ZoneTypeCorrection(zone, view);
        FXAgent.Show(qualityLevel_ > QualityLevel.Low);
    }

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

    public static void SetDirectionScene(bool isOn) => isDirectionScene = isOn;

    /// <summary>A cut-scene has its shadows at any quality.</summary>
    public static void BeginTimeline(Camera? camera)
    {
        if (camera != null) camera.Depth = SceneAgent.directionCameraDepth_;
        isDirectionScene = true;
        if (qualityLevel_ == QualityLevel.Low) Hardware.Detail = QualityLevel.Middle;
    }

    public static void EndTimeline()
    {
        isDirectionScene = false;
        ApplyQuality(qualityLevel_, force: true);
    }
}
