/*
 * Lets the player give a material to raise one option of a piece, and stages the outcome. OnOpenUI
 * keeps the ids, OnShowUI fills the screen, and OnReforge draws an option and sends the request
 * once the player has confirmed. An EquipReforceEffectDirection message starts CoShowEffect, which
 * plays the glints and sets the bars running; the closing message of the bar leads to
 * OnEquipReforceResultDirection, which refreshes the screen and opens the result window.
 */
using System.Collections;
using Host;
using Qel.Events.Item;
using Qel.Shared;
using QelNotify.Lobby;
using static Kit;

/// <summary>One option of a piece gains a level; which one is drawn from those that still can.</summary>
[Template("uis/kor/lobby/equipment_reforging"), Window(eUIType.lobby_EquipItemReforge, UILoadInfo.ParamFlag.main)]
public partial class uEquipment_Reforge : FedPieceScreen, ILook
{
    private const int TitleText = 6000, Help = 1030, AllCappedText = 6004, ConfirmText = 1051004;
    private const float MaterialShine = 0.45f, PieceShine = 0.5f;

    [Ui] private uItemCard reforgeEquipSlot_;
    [Ui] private QelText itemName_, baseStatTypeName_, baseStatValue_, deed_;
    [Ui] private uHeroDetails_Equipment_EquipPossible equipPossible_;
    [Ui] private uEquipment_Reforge_EquipProperties equipProperties_;
    [Ui] private uEquipment_Reforge_PrivateItemInfo privateItemInfo_;

    private ZORGlint? buttonEffect_, materialEffect_, resultEffect_;
    private StepTask? presentation;

    protected override float NeedsWidth => 280;

    protected override UnitGrowthTable? CostRow => Target is { } piece ? EquipGrowthRules.ReforgeRow(piece.Facts) : null;

    Box ILook.Look() =>
        Screen(
            Column(
                    Head(out itemName_, out reforgeEquipSlot_),
                    Row(
                            Note(out baseStatTypeName_).Hug(),
                            Label(out baseStatValue_).Sized(Letters.Small),
                            Space(),
                            Widget(out equipPossible_).Hug()
                        )
                        .Tight(),
                    Widget(out equipProperties_),
                    Widget(out privateItemInfo_)
                )
                .Gap(2),
            [Space(), Paragraph(out deed_).Center(), AllMaterials("hint"), Space(), GoButton(OnReforge, "OnReforge")]
        );

    public override IEnumerator OnOpenUI(object? param)
    {
        // Any other parameter leaves the ids as they are. A negative hero becomes 0, which stands
        // for a piece in the bag.
        if (param is ReforgeInfo info) (heroId_, serial_) = (Math.Max(0, info.HeroId), info.Serial);
        yield break;
    }

    public override void OnShowUI()
    {
        base.OnShowUI();
        Listen<EquipReforceEffectDirection>(OnShowEffect);
        Listen<EquipReforceResultDirection>(OnEquipReforceResultDirection);
        if (Target is not { } piece) return;
        uItemCardFunc.InitEquipItem(reforgeEquipSlot_, piece);
        LayOnAnvil(piece);
        itemName_.text = piece.NameText;
        (baseStatTypeName_.text, baseStatValue_.text) = piece.MainStatTexts;
        equipPossible_.Init(piece);
        // The caption key ends in "skill" for a keepsake, whose reforge raises a skill, and in
        // "chance" for the rest, where the option is drawn.
        deed_.Caption = $"{nameof(uEquipment_Reforge)}.{(piece.EquipSlotType == ItemSubType.Private ? "skill" : "chance")}";
        Refresh();
    }

    public override void OnHideUI()
    {
        // Hiding cleans up as destroying does, so that no presentation or glint runs on behind a
        // hidden screen.
        OnDestroyUI();
        base.OnHideUI();
    }

    public override void OnDestroyUI()
    {
        StopTask(presentation);
        GlintManager.ClearGlint(ref buttonEffect_);
        GlintManager.ClearGlint(ref materialEffect_);
        GlintManager.ClearGlint(ref resultEffect_);
    }

    public override void SetBaseUI() => SetFrame(TitleText, Help);

    public void OnReforge()
    {
        // IsReady is asked first, because the second test already takes Target as present.
        if (!IsReady || !EquipmentWindows.CheckReforge(Target!.Facts)) return;
        var open = EquipGrowthRules.OpenOptions(Target.Facts);
        // With three open options the index must be 0, 1 or 2, so this counts on Dice.Range
        // leaving out its upper bound and on at least one option being open.
        int option = open[Dice.Range(0, open.Count)];
        ShowUIEffect(GlintManager.eEffectTag.EquipReforgeButtonClick, button_.Transform, ref buttonEffect_, 1);
        // The option is drawn before the question and captured, so the request carries that very
        // one. Target and materialSerial_ are read only when the player confirms.
        Dialog.Ask(ConfirmText, () => Bag.RequestEquipItemReforge(Target, materialSerial_, option));
    }

    protected override void RefreshEquips() => materialEquipInventory_.RefreshEquipsForReforge(heroId_, serial_);

    protected override void OnSelectMaterialEquipSlot(long serial, bool byHand)
    {
        // A touch on the chosen material takes it out again. A serial that FindMaterial does not
        // know changes nothing, and a precious material is set only through the callback of the
        // prompt.
        if (serial == materialSerial_) SetMaterial(None);
        else if (FindMaterial(serial) is { } material) EquipPrompts.TakeUnlessPrecious(material, () => SetMaterial(serial));
    }

    /// <summary>
    /// Drops the chosen material before the list is filled anew, since after a reforge that choice
    /// no longer holds.
    /// </summary>
    private void Refresh()
    {
        equipProperties_.Show(Target);
        privateItemInfo_.Show(Target);
        SetMaterial(None);
        RefreshEquips();
    }

    private void OnShowEffect(EquipReforceEffectDirection message)
    {
        // A newer message replaces a presentation still under way, so that two of them do not both
        // announce a result.
        StopTask(presentation);
        presentation = StartTask(CoShowEffect(message.optionIndex, message.optionLevel, message.prevLevel));
    }

    private IEnumerator CoShowEffect(int option, int level, int prevLevel)
    {
        UIBlocking.On(false);
        try
        {
            ShowUIEffect(GlintManager.eEffectTag.EquipReforgeMaterialClick, materialEquipSlot_.Transform.Parent!, ref materialEffect_, 10);
            QelUISoundPlayer.LoadAndPlaySound(eUISound.Hero_ExpUp);
            // The waits add up to 0.95 seconds before the bar starts; its own run of one second
            // follows before the result opens.
            yield return new WaitForSecondsQelTime(MaterialShine);
            ShowUIEffect(GlintManager.eEffectTag.EquipReforgeResult, anvil_.Transform, ref resultEffect_, 10);
            yield return new WaitForSecondsQelTime(PieceShine);
            // The check below counts on the broadcast starting the bar at once: IsRunning must be
            // true by the time this call returns. If no bar took it up, the closing message is
            // sent from here, or the result window would never open.
            ReforgeBar.Announce(option, level, prevLevel, isDirection: true);
            // A piece may have no bar on show for its option.
            if (!GetComponentsInChildren<ReforgeBar>().Any(static bar => bar.IsRunning))
                ReforgeBar.Announce(option, level, prevLevel, isDirection: false);
        }
        finally
        {
            // A running bar has called UIBlocking.On itself by now, so its hold overlaps this one.
            UIBlocking.Off();
        }
    }

    private void OnEquipReforceResultDirection(EquipReforceResultDirection message)
    {
        // The message with isDirection true is meant for the bars; only the closing one goes on to
        // the result.
        if (message.isDirection) return;
        var result = new Equipment_ReforgeResultInfo(heroId_, serial_, message.optionIndex, message.prevLevel, CheckMax);
        // Refreshed before the window opens, so the screen beneath it already shows the new
        // levels.
        Refresh();
        UIManager.OpenUI(eUIType.lobby_EquipReforgeResult, result);
        ItemEvent.OnReforgeEquipItem(serial_);
    }

    /// <summary>
    /// Handed to the result window as its callback. When no option can rise any more, it says so
    /// and closes this screen with the popup; while one is still open, or the piece is gone, it
    /// does nothing.
    /// </summary>
    private void CheckMax()
    {
        if (Target is { } piece && EquipGrowthRules.OpenOptions(piece.Facts).Count == 0)
            uPopupCommon.OpenUI(PopupType.Default, AllCappedText, _ => OnClose());
    }
}
