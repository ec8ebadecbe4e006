using System.Collections;
using Host;
using Qel.Shared;
using QelNotify;
using static Kit;
using HeroHelper = Qel.Helpers.HeroHelper;
using MasteryLogic = Qel.Logics.Mastery;

/// <summary>The five mastery presets: one skill of each group is chosen in each. The one on show becomes the party's on leaving.</summary>
[Template("uis/kor/lobby/mastery_main_new")]
public class uMastery : UIBase, ILook, ISample
{
    private const int TitleText = 1357, HelpIndex = 2030, ResetQuestion = 4311, UnnamedLevelText = 5601;

    [Ui] private uMasteryPresetButton[] presetButton_;
    [Ui] private QelText userName_, userLevel_, currentPresetName_;
    [Ui] private InfiniteScroll<uMasteryGroupSlot> masteryGroupSlotList_;
    private DungeonType dungeonType_;
    private int? presetIndex_;

    private static MasteryLogic Logic => MasteryLogic.instance;
    private int PartyIndex => presetIndex_ ?? Qel.Logics.Party.instance.GetPartyIndex(dungeonType_);

    Box ILook.Look() => Page(Row(
        Column(Panel(Heading(out userName_), Label(out userLevel_)).Tight(), Column(Several(out presetButton_, KnightageRules.MasteryPresets)).Tight(), Space(),
            Note("hint")).Width(260),
        Column(Row(Heading(out currentPresetName_), Space(), Button(OnRenamePreset).Neutral(), Button(OnInitpreset).Neutral()),
            ListOf(out masteryGroupSlotList_)).Grow()).Loose());

    object ISample.Parameter() => DungeonType.Normal;

    /// <param name="param">The content, or for those that fight with a team the number of its party.</param>
    public override IEnumerator OnOpenUI(object? param)
    {
        (dungeonType_, presetIndex_) = (param as DungeonType? ?? Qel.Logics.Dungeon.instance.BattleDungeonType, param as int?);
        yield break;
    }

    public override void SetBaseUI() => uContentTopFrame.SetContent(TitleText.zorSystemString(), SortingOrder, true, OnClose, HelpIndex);

    public override void OnShowUI()
    {
        base.OnShowUI();
        Listen<RenameMasteryPreset>(_ => RefreshPresetNames());
        Qel.Logics.Notification.SetNotificationData(eNotificationType.Knightage_ExtendAttribute, false);
        (userName_.text, userLevel_.text) = (Qel.Logics.User.instance.Nickname.AsPlain(), HeroHelper.GetLevelText(Qel.Logics.User.instance.Level));
        var groups = Logic.GetFellowShipSkillGroupList();
        if (!masteryGroupSlotList_.IsReady) masteryGroupSlotList_.Setup((index, slot) => slot.Init(groups[index].groupId));
        masteryGroupSlotList_.SetScrollSize(groups.Count, false);
        masteryGroupSlotList_.Refresh();
        SetActivePreset(Math.Clamp(Logic.GetPartySelectMasteryPresetIndex(PartyIndex), 0, presetButton_.Length - 1));
    }

    public override void OnHideUI()
    {
        ListenNoMore();
        base.OnHideUI();
    }

    public override eUIBackProcess OnProcessBackButton()
    {
        OnClose();
        return eUIBackProcess.done;
    }

    public void OnRenamePreset() => UIManager.OpenUI(eUIType.lobby_MasteryPresetNameChangePopup);

    public void OnInitpreset() => uPopupCommon.OpenUI(PopupType.Confirm, ResetQuestion.zorSystemString(), confirmed =>
    {
        if (!confirmed) return;
        Logic.SetInitPreset();
        Logic.SavePreset(Logic.ActivePresetIndex, 0, null);
        SelectMasteryPreset.TempInstance.BroadCast();
    });

    public void OnClose()
    {
        Qel.Logics.Party.instance.GetParty(PartyIndex)?.SetMasterPreset(Logic.ActivePresetIndex);
        Qel.Logics.Party.instance.RequestPartySave(PartyIndex, dungeonType_, static () =>
        {
            QelNotify.Lobby.BattleEntry.OnChangeCharacteristic();
            Qel.Scene.SceneManager.instance!.ChangePriviousView(null);
        });
    }

    private void SetActivePreset(int index)
    {
        Logic.SetActivePresetIndex(index);
        RefreshPresetNames();
        SelectMasteryPreset.TempInstance.BroadCast();
    }

    private void RefreshPresetNames()
    {
        foreach (var (index, tab) in presetButton_.Index()) tab.Init($"{index + 1}  {NameOf(index)}", index == Logic.ActivePresetIndex, () => SetActivePreset(index));
        currentPresetName_.text = NameOf(Logic.ActivePresetIndex);
    }

    private static string NameOf(int preset) =>
        Logic.GetSelectMasteryInfo(preset)?.Name is { Length: > 0 } name ? name.AsPlain() : UnnamedLevelText.zorString(eZorStringType.Level);
}

/// <summary>One of several names to choose from.</summary>
public class uMasteryPresetButton : Component, ILook
{
    [Ui] private ToggleBG toggle_;
    [Ui] private QelText presetName_, presetName2_;
    private Action? callback_;

    Box ILook.Look() => Either(out toggle_, Button(OnClick, out presetName_).Main().Width(220), Button(OnClick, out presetName2_).Neutral().Width(220));

    public void Init(string name, bool isOn, Action callback)
    {
        (presetName_.text, presetName2_.text, callback_) = (name, name, callback);
        toggle_.OnToggle(isOn);
    }

    public void OnClick() => callback_?.Invoke();
}
