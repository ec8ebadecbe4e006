using System.Collections;
using Host;
using Qel.Consts;
using Qel.Helpers;
using Qel.Logics;
using Qel.Shared;
using QelNotify.Lobby;
using static Kit;

/// <summary>The player chooses whom his opponents don't see: a few heroes for nothing, three more while a potion works.</summary>
[Template("uis/kor/lobby/lobby_arenahideheropopup"), Window(eUIType.lobby_ArenaHideHeroPopup)]
public partial class uArena_SetHiddenHero_Popup : ClosingWindow, ILook
{
    public record Param(bool UsedItem, DateTime EndTime);

    private const int itemIndex_ = ArenaRules.HidingPotion;
    private const int FreeText = 1300400, LastsText = 1300404, TimeText = 1300405;
    private const int NoPotionText = 1300429, PotionTitle = 1300435, DrinkText = 1300436;

    [Ui] private uArenaTeamInfo arenaTeamAdmin_;
    [Ui] private QelText itemCount_, remaingText_, tipText_, itemdurationTime_;
    [Ui] private ToggleBG useItemToggle_, enableUseItemToggle_;
    [Ui] private List<Image> masks_;
    [Ui] private List<uArenaPartyHeroSlot> heroIcons_;
    [Ui] private Transform itemIcon_;

    /// <summary>Heroes in masks: nobody knows who is who.</summary>
    private const string Masked = "meadow_stage/hosting:m_knight_fire_101?carries=mask+hosting:m_rogue_dark_207?carries=mask"
        + "+greeting:m_bard_wood_404?carries=mask";

    private bool isModify_;

    public uArena_SetHiddenHero_Popup() => layer_ = eUILayer.layer_popup;

    /// <summary>The paid places are filled first.</summary>
    public static Arena.Mode UsualMode =>
        Arena.UsedItem && Arena.MyArenaTeam.HasPaidRoom ? Arena.Mode.ChargeHiddenSetMode : Arena.Mode.HiddenHeroSetMode;

    private static Arena Arena => Arena.instance;
    private static long Potions => ItemRow.Owned(itemIndex_);

    Box ILook.Look() => Popup(PopupSize.Full, Title("title"), OnClose, Row(
        Widget(out arenaTeamAdmin_).Grow(),
        Panel(Paragraph("hint").Tint(Theme.Muted),
            Row([
                    .. Several(out masks_, ArenaRules.FreeHidden, static (out mask, _) => Picture(out mask, "mask", 40)),
                    Value(out tipText_),
                ])
                .Tight(),
            Divider(), Heading(PotionTitle), Either(out useItemToggle_,
            Column(
                Row(Several(out heroIcons_, ArenaRules.PaidHidden, (out icon, _) => uArenaPartyHeroSlot.Socket(out icon))).Center(),
                Row(Change(OnClickHeroSlot_1), Change(OnClickHeroSlot_2), Change(OnClickHeroSlot_3)).Center(),
                Note("replace"), Label(out remaingText_)).Center(),
            Column(
                Row(Card(out itemIcon_, 84), Column(Value(out itemCount_), Note(out itemdurationTime_)).Tight().Left().Hug()).Center(),
                Either(out enableUseItemToggle_, Button(OnUseItem).Main(), Button(OnUseItem).Neutral())
            ))).Width(350)).Top()).WithPopupScene(Masked);

    public override IEnumerator OnOpenUI(object? param)
    {
        Init(param as Param ?? new(Arena.UsedItem, Arena.HiddenExpired));
        yield break;
    }

    public void Init(Param param)
    {
        Arena.CurrentMode = UsualMode;
        useItemToggle_.OnToggle(param.UsedItem);
        enableUseItemToggle_.OnToggle(Potions > 0);
        uItemCardFunc.InitItem(DuelCards.In(itemIcon_), itemIndex_, 0);
        string count = ResultTexts.Format(Texts.Times, Potions);
        itemCount_.text = Potions > 0 ? count : $"<color=#FC474F>{count}</color>";
        itemdurationTime_.text = ResultTexts.Format(LastsText, ArenaConst.HiddenPotiontime / 60f);
        if (param.UsedItem)
            remaingText_.text = $"{TimeText.zorSystemString()} {TimeHelper.GetLeftText(param.EndTime)}";
    }

    public override void OnShowUI()
    {
        base.OnShowUI();
        isModify_ = false;
        arenaTeamAdmin_.Init(Arena.MyArenaTeam);
        ShowHidden();
        Listen<ArenaEvent>(OnArenaEvent);
    }

    public override void OnHideUI()
    {
        ListenNoMore();
        base.OnHideUI();
    }

    public void OnUseItem()
    {
        if (Potions < 1)
            Dialog.Note(NoPotionText);
        else
            Dialog.Ask(
                DrinkText,
                () => Arena.RequestPaidItemUse(() => Init(new(Arena.UsedItem, Arena.HiddenExpired))),
                title: PotionTitle
            );
    }

    public void OnClickHeroSlot_1() => Arena.CurrentMode = Arena.Mode.PaidHiddenFirstChangeMode;
    public void OnClickHeroSlot_2() => Arena.CurrentMode = Arena.Mode.PaidHiddenSecondChangeMode;
    public void OnClickHeroSlot_3() => Arena.CurrentMode = Arena.Mode.PaidHiddenThirdChangeMode;

    public override void OnClose()
    {
        Arena.CurrentMode = Arena.Mode.Normal;
        base.OnClose();
        if (isModify_) Arena.RequestGrandArenaPartyHiddenSave(null);
        ArenaEvent.Refresh();
    }

    private static Box Change(Action chosen) => Button(chosen, "change").Neutral().Pad(4).Width(uArenaPartyHeroSlot.Size).Height(40);

    private void OnArenaEvent(ArenaEvent change)
    {
        if (
            change.eventType
            is not (ArenaEvent.EventType.ChargeHiddenHero or ArenaEvent.EventType.SetHiddenHero or ArenaEvent.EventType.RemoveHiddenHero)
        )
            return;
        isModify_ = true;
        ShowHidden();
    }

    private void ShowHidden()
    {
        int free = Arena.MyArenaTeam.HiddenHeroes.Count;
        tipText_.text = ResultTexts.Format(FreeText, free, ArenaConst.HiddenHeroMax);
        foreach (var (i, mask) in masks_.Index()) mask.Color = Color.White with { A = i < free ? 1 : 0.35f };
        uArenaPartyHeroSlot.ShowOwn(heroIcons_, Arena.MyArenaTeam.PaidHiddenHeroes);
    }
}
