using Host;
using QelNotify.Battle;

// The buttons at the upper right, and the counters of what was found.
public partial class uBattleMain
{
    [Flags]
    public enum UIVisible { NONE = 0, PAUSE = 1, VIEW_TYPE = 2, SPEED = 4, AUTO = 8, CHAT = 16, HIDE = 32 }

    public enum eGetItemType { Gold, Box, Max }

    private static readonly Color restingGain = new(0, 0, 0, 0.5f);

    private int getGoldCount_, getItemCount_;

    public Button PauseButton => pauseButton_;

    public void SetRightTopMenu(UIVisible flag)
    {
        pauseButton_.Interactable = flag.HasFlag(UIVisible.PAUSE);
        autoButton_.Enabled = flag.HasFlag(UIVisible.AUTO);
        if (!autoButton_.Enabled && BattleSystem.BattleGame.Instance is { } game)
            game.SkillSystem.DemandAutoLevel(SkillSystem.SkillAutoLevel.None);
        cameraButton_.Interactable = flag.HasFlag(UIVisible.VIEW_TYPE);
        currentViewType_.Color = cameraButton_.Interactable ? Theme.Gold : Theme.Muted;
        speedButton_.Enabled = flag.HasFlag(UIVisible.SPEED);
        if (!speedButton_.Enabled) speedButton_.UpdateType(Qel.Helpers.BattleHelper.SpeedState.Disable);
        chatButton_.Interactable = flag.HasFlag(UIVisible.CHAT);
        hideButton_.Interactable = flag.HasFlag(UIVisible.HIDE);
        FitMenu();
    }

    public void InitSpeedButton()
    {
        speedButton_.Init(isForce: true);
        FitMenu();
    }

    public void OnPause() => UIManager.OpenUI(eUIType.battle_Pause);

    public void OnBuffDetailInfo()
    {
        ShowBuffDefaultButton.TempInstance.isShow = false;
        ShowBuffDefaultButton.TempInstance.BroadCast();
        UIManager.OpenUI(eUIType.battle_BuffInfo);
    }

    public void OnViewChange()
    {
        if (DungeonCameraManager.instance != null) DungeonCameraManager.instance.ChangeView();
    }

    public void OnHideUIObject()
    {
        isHideUI_ = !isHideUI_;
        SetBattleHideUIEvent(isHideUI_, isHideUI_);
    }

    public void OnOpenChat()
    {
        if (UIManager.GetUI(eUIType.common_Chat) is { IsShow: true }) QelNotify.CloseCommonChatUI.TempInstance.BroadCast();
        else UIManager.OpenUI(eUIType.common_Chat);
    }

    /// <summary>A counter is seen from its first gain on.</summary>
    public void GetItem(eGetItemType type, int itemIndex, int count)
    {
        switch (type)
        {
            case eGetItemType.Gold:
                getGold_.text = (getGoldCount_ += count).ToString();
                gainGoldImageBG_.Show(true);
                break;
            case eGetItemType.Box:
                getItem_.text = (getItemCount_ += count).ToString();
                gainItemImageBG_.Show(true);
                if (itemIndex > 0 && itemIndex == UserInfoData.collectItemIndex_) gainCollectItemText_.SetActive(true);
                break;
            default:
                QelDebug.LogError($"[QEL] uBattleMain : GetItem() : Invalid item type : {type}");
                break;
        }
    }

    /// <summary>For duels, which have a clock of their own and in which nothing is found.</summary>
    public void OnHideTakeUI()
    {
        gainGoldImageBG_.Show(false);
        gainItemImageBG_.Show(false);
        roundTimeText_.Enabled = false;
    }

    private void ShowViewNumber()
    {
        if (DungeonCameraManager.instance != null)
            currentViewType_.text = ((int)DungeonCameraManager.instance.CurrentViewType + 1).ToString();
    }
}
