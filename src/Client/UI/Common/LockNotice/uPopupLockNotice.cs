/*
 * Shows the locked or raised ones among the chosen materials as cards, and the size of the choice
 * on the confirm button. OnOpenUI takes over the kind and the callbacks, and OnShowUI gathers the
 * cards once through Init. Afterwards a notice from heroes or equipment renews just the count
 * here, while each card follows its own material. Confirming or closing calls the matching
 * callback before the window closes.
 */
using System.Collections;
using Host;
using Qel.Helpers;
using Qel.Logics;
using QelMessenger;
using QelNotify.Lobby;
using Rendering;
using static Kit;

/// <summary>Warns before heroes or equipment are used up that are locked or already raised. A touch takes one out.</summary>
[Template("uis/kor/lobby/lock_notice_popup"), Window(eUIType.lobby_LockNoticePopup)]
public partial class uPopupLockNotice : UIBase
{
    public enum LockNoticeType { Hero, EquipItem }

    private const int UseText = 60200001;

    [Ui] private QelText confirm_;
    [Ui] private SceneObject heroTextObj_;
    [Ui] private SceneObject equipItemTextObj_;
    [Ui] private uPopupLockNoticeList centerFrameList_;
    [Ui] private uPopupLockNoticeList leftFrameList_;
    [Ui] private EffectClipping centerEffectClipping_;
    [Ui] private EffectClipping leftEffectClipping_;

    /// <summary>How many cards stand in the middle; more of them fill the window from the left.</summary>
    [Set] private int MaxCenterFrameCount = 6;

    /// <summary>
    /// Gathered in Init and left alone while the window is open, so a material that was taken out
    /// keeps its card and can be put back.
    /// </summary>
    private readonly List<long> uniqueIdList_ = [];
    private LockNoticeType eLockNoticeType_;
    private Action? confirmCallback_, cancelCallback_;

    public override IEnumerator OnOpenUI(object? param)
    {
        // With any other parameter the kind and callbacks stay as they were.
        if (param is LockNoticeInfo info)
            (eLockNoticeType_, confirmCallback_, cancelCallback_) = (info.eLockNoticeType, info.ConfirmCallback, info.CancelCallback);
        return base.OnOpenUI(param);
    }

    public override void OnShowUI()
    {
        base.OnShowUI();
        Init();
        HeroInfoNotify.Regist(OnChoice);
        EquipmentNotify.Regist(OnChoice);
    }

    public override void OnHideUI()
    {
        HeroInfoNotify.UnRegist(OnChoice);
        EquipmentNotify.UnRegist(OnChoice);
        base.OnHideUI();
    }

    /// <summary>
    /// What the message says does not matter here, as the count is read afresh from its source.
    /// </summary>
    private void OnChoice(IMessenger _) => ShowCount();

    private void ShowCount() => confirm_.text = string.Format(UseText.zorSystemString(), Chosen);

    /// <summary>
    /// Asks for the choice itself and not for uniqueIdList_, so materials that need no warning
    /// count too. With ten pieces of equipment chosen and three of them locked, the button says 10
    /// above three cards.
    /// </summary>
    private int Chosen =>
        eLockNoticeType_ == LockNoticeType.Hero ? Hero.instance.MaterialHeroListCount() : Item.instance.growthMaterialList.Count;

    private void Init()
    {
        bool isHero = eLockNoticeType_ == LockNoticeType.Hero;
        heroTextObj_.SetActive(isHero);
        equipItemTextObj_.SetActive(!isHero);
        uniqueIdList_.Clear();
        uniqueIdList_.AddRange(isHero
            ? Hero.instance.MaterialRegistList.Where(HeroHelper.IsLockAndUpgradeMaterialHero)
            : Item.instance.growthMaterialList.Where(ItemHelper.IsLockAndUpgradeMaterialEquip));
        // With the limit at 6, six cards stand in the middle and seven go to the list that starts
        // at the left.
        bool isCentered = uniqueIdList_.Count <= MaxCenterFrameCount;
        var (list, clipping) = isCentered ? (centerFrameList_, centerEffectClipping_) : (leftFrameList_, leftEffectClipping_);
        var (other, otherClipping) = isCentered ? (leftFrameList_, leftEffectClipping_) : (centerFrameList_, centerEffectClipping_);
        // The list not in use may hold cards of an earlier showing.
        other.Clear();
        otherClipping.Enabled = false;
        clipping.Enabled = true;
        // The list copies the ids, so uniqueIdList_ can be refilled later without changing it.
        list.SetInfo(eLockNoticeType_, uniqueIdList_);
        // Both lists share one place; the last sibling lies on top.
        list.Transform.SetAsLastSibling();
        ShowCount();
    }

    public void OnConfrim()
    {
        bool isHero = eLockNoticeType_ == LockNoticeType.Hero;
        // Each card can be taken out while the window is open, so the choice may be empty by now.
        // Then a note appears, the window stays open and confirmCallback_ is not called.
        if (Chosen == 0)
        {
            Dialog.Note(isHero ? Texts.NoRankSprites : Texts.NoPieceFits);
            return;
        }
        confirmCallback_?.Invoke();
        UIManager.CloseUI(this);
    }

    /// <summary>
    /// The cancel button, the window's own close and the back key all end here, so each of them
    /// calls cancelCallback_.
    /// </summary>
    public void OnClose()
    {
        cancelCallback_?.Invoke();
        UIManager.CloseUI(this);
    }

    public override eUIBackProcess OnProcessBackButton()
    {
        OnClose();
        return eUIBackProcess.done;
    }

    public override void OnDestroyUI()
    {
        // Lets go of the callers' objects that the callbacks would keep alive.
        confirmCallback_ = cancelCallback_ = null;
        centerFrameList_.Release();
        leftFrameList_.Release();
        base.OnDestroyUI();
    }
}
