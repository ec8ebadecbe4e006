using System.Reflection;
using Qel.Logics;
using Qel.Shared;

/// <summary>The player's choices for this device. Names and order of the fields are those of the options file.</summary>
public partial class GameOption
{
    public enum eGameOptionQulity { Low, Middle, High, Max }

    public int version_ = 3;
    public bool showUltimateSkillEvent_ = true;
    public bool showSkillDirection_ = true;
    public bool showSkillDarkEffect_ = true;
    public bool showCameraShake_ = true;
    public bool useKeepScreen_ = true;
    public eGameOptionQulity graphicsQulity_ = eGameOptionQulity.Middle;
    public eGameOptionQulity fixedFrameRate_ = eGameOptionQulity.Low;
    public bool isHDR_ = true;
    public bool showWeather_ = true;
    public bool showFilter_;
    public int volume_BGSound_ = 10;
    public int volume_EffectSound_ = 10;
    public int volume_VoiceSound_ = 10;
    public eVoiceLanguage voice_Language = eVoiceLanguage.kor;
    public bool useAutoLockHero_ = true;
    public bool useAutoLockItem_ = true;
    public bool useHideInviteChat_;
    public bool useLocalPushAdventureWing = true;
    public bool useLocalPushQuest = true;
    public bool useLocalPushFreeGacha = true;

    // For developers
    public eGameOptionQulity resolutionIndex_ = eGameOptionQulity.Max;
    public eGameOptionQulity updateRateIndex_ = eGameOptionQulity.Max;
    public eGameOptionQulity loadThreadPriority_ = eGameOptionQulity.Max;
    public bool isShowFPS_;
    public bool isShowSpeedUI_;

    private static readonly FieldInfo[] choices =
    [
        .. RecordFile.FieldsOf(typeof(GameOption)).Where(static f => f.Name != nameof(version_)),
    ];

    /// <summary>Battles against or with other players don't stop for a cut scene, whatever the player chose.</summary>
    public bool ShowUltimateSkillEventInGame => Dungeon.instance.BattleDungeonType switch
    {
        DungeonType.PVP or DungeonType.Raid or DungeonType.DeathMatch or DungeonType.Competition
            or DungeonType.Guild_Raid or DungeonType.Friendly or DungeonType.GuildWar => false,
        DungeonType.Maze when Qel.Logics.Maze.instance.CurrentSpotType == SpotType.Player => false,
        _ => showUltimateSkillEvent_,
    };

    public void SetDefault() =>
        new GameOption { graphicsQulity_ = eGameOptionQulity.High, fixedFrameRate_ = eGameOptionQulity.Middle }.CopyTo(this);

    /// <summary>Everything but the version.</summary>
    public void CopyTo(GameOption to)
    {
        foreach (var choice in choices) choice.SetValue(to, choice.GetValue(this));
    }
}
