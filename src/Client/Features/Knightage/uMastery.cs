/*
 * Shows the mastery presets as tabs above a scrolling list of skill groups, with the player's
 * level and leader beside them. The active preset's index lives in the shared mastery logic, not
 * in the window: SetActivePreset changes it, renames the tabs and sends SelectMasteryPreset, on
 * which the group and skill slots redraw themselves. OnOpenUI must run before OnShowUI, because it
 * settles which content and party the first preset is read for. Save writes the active preset into
 * that party and requests that the party be saved.
 */
using System.Collections;
using Host;
using Qel.Helpers;
using Qel.Shared;
using QelNotify;
using static Kit;
using HeroHelper = Qel.Helpers.HeroHelper;
using MasteryLogic = Qel.Logics.Mastery;

/// <summary>The five mastery presets: one skill of each group is chosen in each. The one on show becomes the party's on leaving.</summary>
[Template("uis/kor/lobby/mastery_main_new"), Window(eUIType.lobby_Mastery, UILoadInfo.ParamFlag.main)]
public partial class uMastery : UIBase, ILook
{
    private const float BookSize = 0.25f, BookRise = 1.12f;
    private const int HelpIndex = 2030, ResetQuestion = 4311, OwnNameLevelText = 40110;

    /// <summary>
    /// This filters the rows offered as quick names, and its length plus one sets how many name
    /// buttons are built.
    /// </summary>
    private static readonly TownContents[] quickNames =
    [
        TownContents.Adventure,
        TownContents.Raid,
        TownContents.BreakInTime,
        TownContents.Competition,
    ];

    [Ui] private PageBackdrop hall_;
    [Ui] private uMasteryPresetButton[] presetButton_;
    [Ui] private QelText userName_, userLevel_, expText_, currentPresetName_;
    [Ui] private RawImage heroRawImage_;
    [Ui] private UIProgressbar expProgressBar_;
    [Ui] private SceneObject presetNameObj_;
    [Ui] private uMasteryPresetName[] presetNameButtonList_;
    [Ui] private InfiniteScroll<uMasteryGroupSlot> masteryGroupSlotList_;
    /// <summary>
    /// A DungeonType argument sets this and leaves the number below null; an int does the reverse,
    /// and the content is then the one being fought. With neither, both fall back.
    /// </summary>
    private DungeonType dungeonType_;
    private int? presetIndex_;

    private static MasteryLogic Logic => MasteryLogic.instance;
    /// <summary>
    /// Despite its name, presetIndex_ holds a party's number and not a mastery preset. Without it,
    /// the party in use for the content is taken.
    /// </summary>
    private int PartyIndex => presetIndex_ ?? Qel.Logics.Party.instance.GetPartyIndex(dungeonType_);

    Box ILook.Look() => HeroPage.Beside(
        out hall_,
        Column(
                Space(),
                Column(
                        Row(
                            new Box("portrait").Size(72).As(out heroRawImage_).Framed(),
                            Column(
                                Row(Value(out userName_).Tint(Theme.Gold).Grow(), Label(out userLevel_)),
                                Gauge(out expProgressBar_),
                                Label(out expText_).Sized(Letters.Small).Center()
                            ).Tight().Grow()
                        ),
                        Note("hint")
                    )
                    .On("window")
                    .Pad(18, 14)
            )
            .Pad(8, 0),
        Row(Several(out presetButton_, KnightageRules.MasteryPresets)).Tight().Joined(),
        Row(
            Heading(out currentPresetName_),
            Space(),
            Button(OnShowPresetNameContents).Neutral(),
            Button(OnRenamePreset).Neutral(),
            Button(OnInitpreset).Neutral()
        ),
        ListOf(out masteryGroupSlotList_).Over(
            Column(Several(out presetNameButtonList_, quickNames.Length + 1))
                .Tight()
                .On("tooltip")
                .Padded()
                .Hug()
                .As(out presetNameObj_)
                .Hidden(),
            Alignment.UpperCenter));

    /// <param name="param">The content, or for those that fight with a team the number of its party.</param>
    public override IEnumerator OnOpenUI(object? param)
    {
        (dungeonType_, presetIndex_) = (param as DungeonType? ?? Qel.Logics.Dungeon.instance.BattleDungeonType, param as int?);
        yield break;
    }

    public override void SetBaseUI()
    {
        uUserBaseInfo.Change(uUserBaseInfo.Usual);
        uContentTopFrame.SetContent(Texts.Mastery.zorSystemString(), SortingOrder, true, OnClose, HelpIndex);
    }

    public override void OnShowUI()
    {
        base.OnShowUI();
        Listen<RenameMasteryPreset>(_ => RefreshPresetNames());
        Qel.Logics.Notification.SetNotificationData(eNotificationType.Knightage_ExtendAttribute, false);
        hall_.ShowThing("book", BookSize, BookRise, Theme.Gold, sway: 9);
        ShowPlayer(Qel.Logics.User.instance);
        OnHidePresetNameContents();
        var groups = Logic.GetFellowShipSkillGroupList();
        // Setup runs only while the list is not ready; later shows just set the size and refresh
        // the slots that exist.
        if (!masteryGroupSlotList_.IsReady) masteryGroupSlotList_.Setup((index, slot) => slot.Init(groups[index].groupId));
        masteryGroupSlotList_.SetScrollSize(groups.Count, false);
        masteryGroupSlotList_.Refresh();
        // The stored index is forced onto a tab: -1 becomes 0, and one that is too high becomes
        // the last. This comes after the list is filled, so that its message reaches the slots and
        // replaces what they drew for the previously active preset.
        SetActivePreset(Math.Clamp(Logic.GetPartySelectMasteryPresetIndex(PartyIndex), 0, presetButton_.Length - 1));
    }

    public override void OnHideUI()
    {
        ListenNoMore();
        base.OnHideUI();
    }

    /// <summary>
    /// Back takes the same way out as the close button, and the result reports that the press was
    /// dealt with.
    /// </summary>
    public override eUIBackProcess OnProcessBackButton()
    {
        OnClose();
        return eUIBackProcess.done;
    }

    public void OnHidePresetNameContents() => presetNameObj_.SetActive(false);

    /// <summary>The contents that are open to the player, and last a name of his own.</summary>
    public void OnShowPresetNameContents()
    {
        // The same button opens and shuts the list. The names are gathered on each press, so
        // contents opened since then appear.
        presetNameObj_.SetActive(!presetNameObj_.ActiveSelf);
        // Rows with a negative FreeSetValue and contents still closed to the player are left out.
        // At most four remain, and the own name is added last, so there are one to five names for
        // five buttons.
        int[] names =
        [
            .. TownContentsTable
                .table_.Values.Where(static row =>
                    row.FreeSetValue >= 0 && quickNames.Contains(row.eTownContents) && ContentHelper.IsOpenContents(row, false)
                )
                .Take(quickNames.Length)
                .Select(static row => row.ContentsName),
            OwnNameLevelText,
        ];
        foreach (var (index, button) in presetNameButtonList_.Index())
        {
            button.SceneObject.SetActive(index < names.Length);
            // The last name is flagged as the player's own. With three open contents there are
            // four names: index 3 gets the flag and the fifth button is hidden. Each button also
            // receives the method that closes the list.
            if (index < names.Length) button.Init(names[index].zorLevelString(), index == names.Length - 1, OnHidePresetNameContents);
        }
    }

    public void OnRenamePreset() => UIManager.OpenUI(eUIType.lobby_MasteryPresetNameChangePopup);

    public void OnInitpreset() => uPopupCommon.OpenUI(PopupType.Confirm, ResetQuestion, confirmed =>
    {
        if (!confirmed) return;
        Logic.SetInitPreset();
        Logic.SavePreset(Logic.ActivePresetIndex, 0, null);
        // Sent last, so that the slots redraw from the choices as the reset left them.
        SelectMasteryPreset.TempInstance.BroadCast();
    });

    public void OnClose() => Qel.Scene.SceneManager.instance!.ChangePriviousView(null);

    /// <summary>The party takes the preset on show.</summary>
    public void Save(Action done)
    {
        // If no party is found the preset is not set, but the request below is still sent.
        Qel.Logics.Party.instance.GetParty(dungeonType_, PartyIndex)?.SetMasterPreset(Logic.ActivePresetIndex);
        Qel.Logics.Party.instance.RequestPartySave(PartyIndex, dungeonType_, () =>
        {
            QelNotify.Lobby.BattleEntry.OnChangeCharacteristic();
            // The caller goes on only from the save's callback, after the lobby was told of the
            // change, so whatever must follow the save belongs in done.
            done();
        });
    }

    private void ShowPlayer(Qel.Logics.User me)
    {
        (userName_.text, userLevel_.text) = (me.Nickname.AsPlain(), HeroHelper.GetLevelText(me.Level));
        // When no experience is needed for a next level, the text shows the maximum and the bar is
        // full instead of showing a count against zero.
        ContentHelper.CalCulateUserLevelProgress(me.Level, me.Exp, out long inLevel, out long needed, out float share);
        (expText_.text, expProgressBar_.Value) = needed < 1
            ? (Texts.Max.zorSystemString(), 1) : ($"{Utill.GetNumericString(inLevel)} / {Utill.GetNumericString(needed)}", share);
        // The portrait stays hidden until its picture has loaded, and for good if the leader or
        // his skin can't be found.
        heroRawImage_.Enabled = false;
        if (Qel.Logics.Hero.instance.GetHero(me.LeaderHeroId) is not { SkinTable: { } skin }) return;
        HeroPictures.LoadAny(skin, picture =>
        {
            // Loading may end after the window is gone, or without a picture; then nothing is
            // assigned.
            if (this != null && picture != null) (heroRawImage_.Texture, heroRawImage_.Enabled) = (picture.Name, true);
        });
    }

    private void SetActivePreset(int index)
    {
        // The index has to change first, since both the names and the listening slots read it from
        // the logic.
        Logic.SetActivePresetIndex(index);
        RefreshPresetNames();
        SelectMasteryPreset.TempInstance.BroadCast();
    }

    private void RefreshPresetNames()
    {
        // Each tab's callback keeps its own index, counted from 0, while its label counts from 1:
        // index 0 reads "1" and then the name. The tab is lit by comparing with the active index,
        // so this must run after each change of preset.
        foreach (var (index, tab) in presetButton_.Index())
            tab.Init($"{index + 1}  {NameOf(index)}", index == Logic.ActivePresetIndex, () => SetActivePreset(index));
        currentPresetName_.text = NameOf(Logic.ActivePresetIndex);
    }

    private static string NameOf(int preset) => Logic.GetPresetName(preset).AsPlain();
}

/// <summary>One of several names to choose from.</summary>
public class uMasteryPresetButton : Component, ILook
{
    [Ui] private ToggleBG toggle_;
    [Ui] private QelText presetName_, presetName2_;
    private Action? callback_;

    /// <summary>
    /// Two faces are built, one for on and one for off, and the toggle shows one of them. Each
    /// needs its own text, which is why Init writes the name twice.
    /// </summary>
    Box ILook.Look()
    {
        var tab = Either(out toggle_, Tab(out presetName_, "tab-on"), Tab(out presetName2_, "tab"));
        presetName_.Color = Color.White;
        return tab;
    }

    private Box Tab(out QelText name, string panel)
    {
        var tab = Button(OnClick, out name).Neutral().On(panel).As(out Image ground);
        tab.FillsWidth = true;
        // The panel itself has to catch presses, so the tab responds across its ground.
        ground.RaycastTarget = true;
        return tab;
    }

    public void Init(string name, bool isOn, Action callback)
    {
        (presetName_.text, presetName2_.text, callback_) = (name, name, callback);
        toggle_.OnToggle(isOn);
    }

    /// <summary>
    /// Before Init there is no callback, and a click does nothing.
    /// </summary>
    public void OnClick() => callback_?.Invoke();
}
