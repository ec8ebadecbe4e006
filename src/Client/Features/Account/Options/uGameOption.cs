/*
 * Shows the option pages behind tabs and applies them together. OnShowUI selects the first tab,
 * whose toggle leads through OnToggle to Show, and Show makes the page or brings it back. Apply
 * and confirm collect the values of the pages made so far and hand them to the option manager.
 * OnHideUI destroys the pages, so gameOption_, set on showing, is what the next ones start from.
 */
using System.Collections;
using DesignConfig;
using Host;
using Qel.Logics;
using Qel.Scene;
using QelNotify.Battle;
using static Kit;

/// <summary>
/// The player's options, a page for each kind. The pages are made when they are first seen and keep what was not
/// applied yet until the window closes; nothing is stored before the player applies it.
/// </summary>
[Template("uis/kor/common/gameoption_new"), Window(eUIType.common_GameOption)]
public class uGameOption : UIBase, ILook
{
    /// <summary>
    /// The order is also the index of the tabs and of the page array. Max is both their count and
    /// the mark for "no page chosen".
    /// </summary>
    public enum TabType { Production, Graphic, Sound, Game, System, Dev, Max }

    private const int Title = 2003;
    private const float SheetWidth = 1090, HelperWidth = 204, HelperHeight = 422;

    [Ui] private QelText title_;
    [Ui] private List<Toggle> tabToggles_;
    [Ui] private Transform menuTrans_;

    private readonly uGameOptionMenu?[] pages = new uGameOptionMenu?[(int)TabType.Max];
    private TabType eTabType_ = TabType.Max;
    private GameOption gameOption_ = null!;

    public uGameOption() => layer_ = eUILayer.layer_popup;

    public override IEnumerator OnOpenUI(object? param)
    {
        UIBlocking.On(true);
        // Input is blocked while the push policies are fetched; the finally lifts the block even
        // if that fails.
        try { yield return PushNoti.instance?.CoGetRemotePushPolicies(); }
        finally { UIBlocking.Off(); }
        title_.SetSystemString(Title);
    }

    public override void OnShowUI()
    {
        base.OnShowUI();
        tabToggles_[(int)TabType.Dev].SceneObject.SetActive(GlobalDataConfig.Config.useDevGameOption_);
        // The system page is kept out of battle.
        tabToggles_[(int)TabType.System].SceneObject.SetActive(SceneManager.instance is not { current: eScene.battle });
        InitUI(GameOptionManager.instance!.GameOption);
    }

    /// <summary>Each showing begins with the first page.</summary>
    private void InitUI(GameOption gameOption)
    {
        gameOption_ = gameOption;
        // With Max no index equals the current tab, so OnToggle does not turn the first page away.
        // All toggles go off first so that setting the first one is a change even if it was on
        // before.
        eTabType_ = TabType.Max;
        tabToggles_[0].Group!.TurnAllOff();
        tabToggles_[0].IsOn = true;
    }

    public void OnToggle(int index)
    {
        // A toggle that goes off reports too; only the one that went on, and is not shown yet, may
        // change the page.
        if (!tabToggles_[index].IsOn || index == (int)eTabType_) return;
        eTabType_ = (TabType)index;
        ContentsAllHide();
        switch (eTabType_)
        {
            case TabType.Production: Show<uGameOption_Production>(); break;
            case TabType.Graphic: Show<uGameOption_Graphic>(); break;
            case TabType.Sound: Show<uGameOption_Sound>(); break;
            case TabType.Game: Show<uGameOption_Game>(); break;
            case TabType.System: Show<uGameOption_System>(); break;
            case TabType.Dev: Show<uGameOption_Dev>(); break;
        }
    }

    private void Show<T>() where T : uGameOptionMenu
    {
        // A reference into the array, so the assignment below also fills the slot. Init runs only
        // for a new page; one that is shown again keeps its entries.
        ref var page = ref pages[(int)eTabType_];
        if (page != null)
        {
            page.Show();
            return;
        }
        page = UIManager.CreateUIObject<T>(menuTrans_);
        if (page != null) page.Init(gameOption_);
    }

    private void ContentsAllHide()
    {
        foreach (var page in pages)
            if (page != null) page.Hide();
    }

    public void OnApply() => SetGameOption();

    public void OnConfirm()
    {
        // Applied before closing, because closing destroys the pages that hold the entries.
        SetGameOption();
        OnClose();
    }

    public void OnClose() => UIManager.CloseUI(this);

    public override eUIBackProcess OnProcessBackButton()
    {
        OnClose();
        return eUIBackProcess.done;
    }

    private void SetGameOption()
    {
        // A page that was never opened is null and has nothing to hand in.
        foreach (var page in pages)
            if (page != null) page.SetGameOption();
        GameOptionManager.instance!.ApplyGameOption(true);
    }

    /// <summary>What was only tried is forgotten.</summary>
    public override void OnHideUI()
    {
        // By reference, so that setting null empties the array itself and the next showing makes
        // new pages.
        foreach (ref var page in pages.AsSpan())
        {
            if (page != null) DestroyNow(page.SceneObject);
            page = null;
        }
        // Sets the volumes to those in gameOption_, or one that was only tried would go on
        // sounding. It needs OnShowUI to have run before.
        SoundVolunme.SetVolume(gameOption_.volume_BGSound_, gameOption_.volume_EffectSound_, gameOption_.volume_VoiceSound_);
        base.OnHideUI();
    }

    public override void OnSortingOrder(int order)
    {
        var pause = UIManager.GetUI(eUIType.battle_Pause);
        // Over an open pause window the options must lie higher: with the pause at 300 they go to
        // 400, whatever order was asked for.
        SortingOrder = pause != null && pause.IsOpen ? pause.SortingOrder + 100 : order;
    }

    Box ILook.Look() => Popup(PopupSize.Wide, Title(out title_), OnClose,
        Row(
            Bystander("meadow_harbour", "m_knight_water_107", HelperWidth, HelperHeight),
            Column(
                Tabs(out tabToggles_, OnToggle, new Words[(int)TabType.Max]),
                Place(out menuTrans_).Height(290),
                Buttons(Button(OnApply).Neutral(), Button(OnConfirm).Main()).Right()
            )
        ).Loose()).Width(SheetWidth);
}
