using DesignConfig;
using Device;
using Host;
using Qel.Shared;
using QelNotify.Battle;
using Rendering;
using Quality = GameOption.eGameOptionQulity;

/// <summary>Holds the player's options, applies them to the device and keeps them in a file.</summary>
public partial class GameOptionManager : QelSingleton<GameOptionManager>
{
    private readonly GameOption gameOption_ = new();

    public GameOption GameOption => gameOption_;

    /// <summary>A file that can't be read gives the defaults. A damaged one is kept aside under another name.</summary>
    public void LoadOption()
    {
        string path = GlobalVariable.optionPath_;
        bool known = false, mayReplace = true;
        if (File.Exists(path))
        {
            try
            {
                var read = new GameOption();
                read.SetDefault();
                RecordFile.Read(File.ReadAllBytes(path), read);
                read.CopyTo(gameOption_);
                known = true;
            }
            catch (Exception e)
            {
                QelDebug.LogError("[[GameOptionManager]] GameOption Manager has Excetpion: message " + e.Message);
                mayReplace = e is not (IOException and not EndOfStreamException) and not UnauthorizedAccessException;
                if (mayReplace) SafeFile.KeepAside(path);
            }
        }
        if (!known) gameOption_.SetDefault();
        ApplyGameOption(save: !known && mayReplace);
    }

    /// <summary>When the file can't be written the old one stays, and the options hold until the game ends.</summary>
    public void SaveOption()
    {
        try { SafeFile.Write(GlobalVariable.optionPath_, RecordFile.Write(gameOption_)); }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            QelDebug.LogError($"[[GameOptionManager]] The options can't be saved: {e.Message}");
        }
    }

    public void ApplyGameOption(bool save)
    {
        ApplyResolutionOfQuality();
        OnSceneChanged();
        FrameRateChange();
        ApplySleepTimeout();
        SoundVolunme.SetVolume(gameOption_.volume_BGSound_, gameOption_.volume_EffectSound_, gameOption_.volume_VoiceSound_);
        QelNotify.UltimateShowCutScene.TempInstance.BroadCast();
        if (save) SaveOption();
    }

    public void OnSceneChanged() => RenderManager.ApplyQuality(Level, force: false);

    public void FrameRateChange()
    {
        Hardware.VerticalSync = false;
        if (gameOption_.fixedFrameRate_ == Quality.Middle) Clock.TargetFrameRate = 60;
        else if (gameOption_.fixedFrameRate_ == Quality.Low) Clock.TargetFrameRate = 30;
    }

    public void ApplySleepTimeout() => Hardware.StaysAwake = gameOption_.useKeepScreen_ || Qel.Flag.IsOn(eFlag.continuousBattle);

    public bool IsAutoLockHero(int tier) =>
        gameOption_.useAutoLockHero_ && tier >= Utill.GetGlobalTableValue(eGlobalTableKey.AutoLockHeroTier);

    public bool IsAutoLockItem(int tier) =>
        gameOption_.useAutoLockItem_ && tier >= Utill.GetGlobalTableValue(eGlobalTableKey.AutoLockItemTier);

    public bool IsHideInviteChat() => gameOption_.useHideInviteChat_;

    private QualityLevel Level =>
        gameOption_.graphicsQulity_ switch { Quality.Low => QualityLevel.Low, Quality.High => QualityLevel.High, _ => QualityLevel.Middle };

    private void ApplyResolutionOfQuality()
    {
        var size = DeviceManager.GetResolution();
        int width = (int)size.X, height = (int)size.Y;
        var screen = ScreenResolution.instance;
        if (screen != null) screen.ChangeReolution(width, height);
        Hardware.Resolution = (width, height);
        QelDebug.Log("SetResolution Width :" + width);
        QelDebug.Log("SetResolution Height :" + height);
    }
}
