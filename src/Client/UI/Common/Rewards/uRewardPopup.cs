using Host;
using Qel;
using Qel.Logics;
using QelMessenger;
using QelNotify;
using QelNotify.Lobby;

/// <summary>Shows what the player has just received. It can be closed when all pictures are there.</summary>
[Template("uis/kor/common/reward_popup"), Window(eUIType.lobby_RewardPopup, UILoadInfo.ParamFlag.multi)]
public partial class uRewardPopup : UIBase
{
    public enum Mode { Normal, Continuous }

    private const int OneInMailText = 11000200, SomeInMailText = 11000248;
    private const float ListWidth = 1100, LargestCards = 1.5f, LeastRoom = 275;

    [Ui] private QelText title_;
    [Ui] private QelText desc_;
    [Ui] private UIRect gridRectTransform_;
    [Ui] private Button closeBtn_;
    [Ui] private Button continueButton_;
    [Ui] private QelText continueText_;
    [Ui] private ToggleBG bottomBtn_;
    [Ui] private uRewardPopupList rewardPopupList_;
    [Ui] private QelText maxDescBottom_;
    [Ui] private QelText maxDescCenter_;
    [Ui] private SceneObject totalCountObj_;
    [Ui] private Image totalCountIcon_;
    [Ui] private CheeringHeroes friends_;
    [Ui] private Effect confettiLeft_, confettiRight_;
    [Ui] private QelText totalCountText_;

    private readonly List<RewardInfo> rewards_ = [];
    private Mode eMode_;
    private int setCompleteIconCount_;
    private bool isMultiGet_, isUseMaxCheck_;

    public Action? onCloseCallback_;

    public void SetTitle(int index) => title_.text = index.zorSystemString();

    public void SetDesc(string desc) => desc_.text = desc;

    /// <summary>One button that goes on to something else, in place of the one that only closes.</summary>
    public void SetContinueButton(int buttonStringIndex, Action? callback)
    {
        eMode_ = Mode.Continuous;
        bottomBtn_.OnToggle(false);
        closeBtn_.Interactable = false;
        continueText_.text = buttonStringIndex.zorSystemString();
        continueButton_.SceneObject.SetActive(true);
        continueButton_.OnClick.Add(() =>
        {
            UIManager.CloseUI(this);
            callback?.Invoke();
        });
    }

    /// <summary>Says what found no place with the player and waits in the mailbox.</summary>
    /// <param name="isMultiGet">There were several rewards.</param>
    public void SetMaxDesc(bool isMultiGet)
    {
        (isUseMaxCheck_, isMultiGet_) = (true, isMultiGet);
        maxDescBottom_.text = maxDescCenter_.text = "";
        var user = User.instance;
        if (user.GetTemporaryItemCount() == 0) return;
        if (isMultiGet) (rewards_.Count == 0 ? maxDescCenter_ : maxDescBottom_).text = SomeInMailText.zorSystemString();
        else if (ItemTable.table_.FindData(user.GetTemporaryItemFirst()) is { } item)
            maxDescCenter_.text = string.Format(OneInMailText.zorSystemString(), item.ItemName.zorLevelString());
        user.ClearTemporaryItemList();
    }

    /// <summary>Shows how many of the first reward the player has now.</summary>
    public void ActiveTotalCountDisplay(bool isOn)
    {
        totalCountObj_.SetActive(isOn);
        if (!isOn || rewards_.Count == 0) return;
        int code = (int)rewards_[0].itemTypeInfo_.data;
        var item = ItemTable.GetData(code);
        QelDebug.Log($"Icon At: {item.IconFolder}, Get: {item.Icon}");
        Icon?.GetIcon(item.IconFolder, item.Icon, totalCountIcon_);
        totalCountText_.text = $"x {Item.instance.GetItem(code)?.Count ?? 0}";
    }

    public void OnVerify()
    {
        var callback = onCloseCallback_;
        onCloseCallback_ = null;
        callback?.Invoke();
        UIManager.CloseUI(this);
    }

    public override eUIBackProcess OnProcessBackButton()
    {
        OnVerify();
        return eUIBackProcess.done;
    }

    public override void OnShowUI()
    {
        base.OnShowUI();
        GainMaxItemNewMail.Regist(OnNewMail);
        SetCompleteIconEvent.Regist(OnCompleteIcon);
        eMode_ = Mode.Normal;
        setCompleteIconCount_ = 0;
        isMultiGet_ = isUseMaxCheck_ = false;
        onCloseCallback_ = null;
        rewards_.Clear();
        rewardPopupList_.HideEffects();
        totalCountObj_.SetActive(false);
        friends_.Show(0);
        desc_.text = maxDescBottom_.text = maxDescCenter_.text = "";
        bottomBtn_.OnToggle(true);
        closeBtn_.Interactable = false;
        continueButton_.OnClick.Clear();
        continueButton_.SceneObject.SetActive(false);
        // Battles that repeat themselves wait for nobody.
        if (Flag.IsOn(eFlag.continuousBattle) && Flag.IsOn(eFlag.battle_retry)) OnVerify();
        else QelUISoundPlayer.PlaySound(eUISound.UIOpen_Reward, false);
    }

    public override void OnHideUI()
    {
        UnRegist();
        User.instance.ClearTemporaryItemList();
        onCloseCallback_ = null;
        base.OnHideUI();
    }

    public override void OnDestroyUI()
    {
        UnRegist();
        rewards_.Clear();
        continueButton_.OnClick.Clear();
        base.OnDestroyUI();
    }

    private void UnRegist()
    {
        GainMaxItemNewMail.UnRegist(OnNewMail);
        SetCompleteIconEvent.UnRegist(OnCompleteIcon);
    }

    private void OnNewMail(IMessenger message)
    {
        if (isUseMaxCheck_) SetMaxDesc(isMultiGet_);
    }

    private void OnCompleteIcon(IMessenger message)
    {
        if (eMode_ != Mode.Normal) return;
        setCompleteIconCount_++;
        if (setCompleteIconCount_ >= Math.Min(rewards_.Count, uRewardPopupList.MaxShowItemCount)) closeBtn_.Interactable = true;
    }

    private void ShowRewards()
    {
        rewardPopupList_.SetRewardInfo(rewards_);
        gridRectTransform_.SceneObject.SetActive(rewards_.Count > 0);
        // The fewer there are, the larger they are shown.
        float scale = Math.Clamp((ListWidth - LeastRoom) / (rewards_.Count * uRewardPopupSlot.Width), 1, LargestCards);
        gridRectTransform_.LocalScale = new(scale, scale, 1);
        friends_.Show(rewards_.Count * uRewardPopupSlot.Width * scale);
        foreach (var confetti in new[] { confettiLeft_, confettiRight_ })
        {
            confetti.Ground = confetti.SceneObject.Rect;
            confetti.SceneObject.SetActive(rewards_.Count > 0);
        }
    }

    /// <summary>One card of the list.</summary>
    public class RewardInfo
    {
        public enum Type { Hero, Item, Icon, Spirit }

        public Type type_;
        public Qel.Objects.Item.ItemTypeInfo itemTypeInfo_;
        public long heroId, spiritId;
        public string iconFolder = "", icon = "", name = "";
    }
}
