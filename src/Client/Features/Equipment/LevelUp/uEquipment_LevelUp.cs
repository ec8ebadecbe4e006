/*
 * Lets the player feed up to ten pieces of the bag to one piece, and previews the outcome. The
 * choice is kept in the bag's material list; when it changes, SetAddMaterialInfo works out
 * sockets, price and preview anew from that list. The preview is dummy experience on the target
 * itself, so it has to be reset before a new count and when the screen goes. A confirmed upgrade
 * only sends a request. The ShowEquipUpgradeDirection message starts the presentation, during
 * which isDirection_ blocks choosing, sending and closing; after it the result window opens and
 * the screen starts over.
 */
using System.Collections;
using System.Numerics;
using Host;
using Qel.Helpers;
using Qel.Shared;
using QelNotify;
using QelNotify.Lobby;
using static Kit;
using Piece = Qel.Objects.EquipItem;

/// <summary>A piece eats others for their experience. What that would come to is shown while they are chosen.</summary>
[Template("uis/kor/lobby/equipment_levelup"), Window(eUIType.lobby_EquipLevelUp, UILoadInfo.ParamFlag.main)]
public partial class uEquipment_LevelUp : EquipGrowthScreen, ILook
{
    private const int TitleText = 1458, Help = 1020, SlotsFullText = 3813, NoGoldText = 1901, ConfirmText = 1051002;
    private const int SlotCount = 10;
    private const float SocketSize = 66, BelowBar = 5, GoWidth = 296;
    private const float spacingPlayTime_ = 0.3f, ShineTime = 1;

    [Ui] private List<uEquipment_MaterialEquipSlot> materialSlots_;
    [Ui] private uItemCard growthSlot_;
    [Ui] private uItemUpgrade_status statusEquip_;
    [Ui] private QelText textNameMain_, textNameSub_, materialExp_;
    [Ui] private LargeBeforeAfter grade_;
    [Ui] private ExpGauge exp_;
    [Ui] private SceneObject materialDesc_, skipObj_, slotGrid_;

    /// <summary>
    /// The upgrade recorded by StartOver after the preview was reset, so it is the real one from
    /// before the feeding. The result window compares against it.
    /// </summary>
    private int prevLevel_;
    /// <summary>
    /// False only for the first showing after StartOver, so the gauge can tell that from a later
    /// change.
    /// </summary>
    private bool isGaugeShown;

    /// <summary>
    /// isSkip_ ends both loops of the presentation early; isDirection_ is true while the
    /// presentation runs.
    /// </summary>
    private bool isSkip_, isDirection_;
    private ZORGlint? startEffect_, resultEffect_, materialScrollEffect_;

    protected override float BoardHeight => 276;

    Box ILook.Look()
    {
        var gauge = Widget(out exp_);
        exp_.GetComponentInChildren<LinearLayout>(includeInactive: true)!.Spacing = BelowBar;
        // The gauge lies on paper here.
        foreach (var letters in exp_.GetComponentsInChildren<Text>(includeInactive: true)) Looks.Plain(letters);
        var sockets = Several(out materialSlots_, SlotCount, static (out slot, _) => Socket(out slot, SocketSize, "place"));
        return Screen(
            Column(
                Row(
                    Column(Heading(out textNameMain_).Sized(Letters.Large), Note(out textNameSub_)).Flush().Grow(),
                    PlateOf(out growthSlot_),
                    Widget(out grade_)
                ),
                Row([.. sockets.Select(static socket => Row(socket).Center().Grow())]).Gap(4).As(out slotGrid_),
                gauge.Over(
                    Row(
                            Label(out materialExp_).Sized(Letters.Small).Tint(QelColor.UpDeltaColor).Hug(),
                            Note("hint").Tint(QelColor.notEnoughTextColor).Hug().As(out materialDesc_)
                        )
                        .Hug(),
                    Alignment.LowerLeft
                ),
                Row(
                    Widget(out statusEquip_).Grow(),
                    Column(
                            GoButton(OnLevelUp, Texts.Upgrade),
                            Button(OnClickSkip).Neutral().Height(GoHeight).As(out skipObj_).Hidden()
                        )
                        .Flush()
                        .Width(GoWidth)
                )
            )
            .Gap(8)
        );
    }

    /// <summary>
    /// Both this and OnShowUI start over, because StartOver does nothing while no piece is found.
    /// The screen is filled whichever of the two comes last.
    /// </summary>
    public void Init(long heroId, long equipSerial)
    {
        (heroId_, serial_) = (heroId, equipSerial);
        if (Target is null) QelDebug.LogError($"EquipItem is null! [heroID_:{heroId}, equipSerial:{equipSerial}]");
        StartOver();
    }

    public override void OnShowUI()
    {
        base.OnShowUI();
        Listen<ShowEquipUpgradeDirection>(Refresh);
        // This list belongs to the hero logic; the bag's own is cleared by the base class.
        Qel.Logics.Hero.instance.ClearMaterialHeroList();
        StartOver();
    }

    public override void OnHideUI()
    {
        // The tasks stop first, or the presentation could run on and open the result window over a
        // hidden screen. The dummy experience is taken back because the piece outlives the screen.
        StopAllTasks();
        EndPresentation();
        Target?.ResetDummyInfo();
        base.OnHideUI();
    }

    public override void OnDestroyUI() => ClearEffects();

    public override void SetBaseUI() => SetFrame(TitleText, Help);

    public override void OnClose()
    {
        if (!isDirection_) base.OnClose();
    }

    public void OnClickSkip() => isSkip_ = true;

    public void OnLevelUp()
    {
        // A press during the presentation is ignored, so the same materials are not sent twice
        // while they fly.
        if (Target is not { } piece || isDirection_) return;
        if (piece.IsMaxUpgrade()) Dialog.Note(EquipmentWindows.FullyUpgradedText);
        else if (Bag.MaterialHeroListCount() == 0) return;
        else if (costText_.IsShort) Dialog.Note(NoGoldText);
        else Dialog.Ask(DialogText.Naming(ConfirmText, ItemHelper.StrongAmong(Bag.growthMaterialList)), () =>
        {
            // Mythic materials need a second consent after the first.
            if (ItemHelper.CheckAllMaterialListInMyth(Bag.growthMaterialList)) Dialog.Ask(Texts.MythicQuestion, Send);
            else Send();
        });
    }

    /// <summary>
    /// A precious piece touched by hand is asked about first. Declining sends the unregister
    /// message although nothing was added, so that listeners can take back their mark.
    /// </summary>
    protected override void OnSelectMaterialEquipSlot(long serial, bool byHand)
    {
        if (Target is not { } piece || isDirection_) return;
        // Worked out here but applied only to additions: a chosen piece can still be released when
        // ten are chosen or the target is capped.
        int refusal =
            piece.Facts.IsCapped ? EquipmentWindows.FullyUpgradedText
            : Bag.MaterialHeroListCount() >= SlotCount ? SlotsFullText
            : 0;
        if (Bag.IsExistMaterialHeroList(serial))
        {
            Release(serial);
            SetAddMaterialInfo();
        }
        else if (refusal != 0)
        {
            // The auto-fill is refused silently; only a touch by hand brings up a note.
            if (byHand)
                Dialog.Note(refusal);
        }
        else if (FindMaterial(serial) is not { } material)
            return;
        else if (byHand)
            EquipPrompts.TakeUnlessPrecious(material, () => RegistMaterial(serial), () => EquipmentNotify.OnUnregistMaterialSlot(serial));
        else
            RegistMaterial(serial);
    }

    /// <summary>
    /// Also the last step of StartOver, where it redraws the whole screen with an empty choice.
    /// </summary>
    protected override void OnUnregistMaterialAll()
    {
        if (isDirection_) return;
        Bag.ClearMaterialHeroList();
        RefreshEquips();
        SetAddMaterialInfo();
    }

    protected override void RefreshEquips() => materialEquipInventory_.RefreshEquips(heroId_, serial_);

    protected override void SetCost()
    {
        costText_.Show(ItemCode.Gold, Materials().Sum(static material => EquipGrowthRules.LevelUpGold(material.Evolve)));
        // Show comes first so that IsShort refers to the new price. Without a material the button
        // stays off, even though nothing is to be paid.
        button_.Interactable = Materials().Any() && !costText_.IsShort;
    }

    /// <summary>
    /// OfType drops the nulls of serials no longer in the bag. The query is lazy, so it reads the
    /// current list anew each time it is walked.
    /// </summary>
    private static IEnumerable<Piece> Materials() => Bag.growthMaterialList.Select(Bag.GetEquipItem).OfType<Piece>();

    private void Send()
    {
        Bag.RequestEquipItemExp(heroId_, serial_, Bag.growthMaterialList);
        Qel.Logics.PlayLog.Event("EnhanceGear");
        Qel.Logics.PlayLog.Event("Unique-EnhanceGear");
    }

    /// <summary>The piece as it is, with nothing chosen.</summary>
    private void StartOver()
    {
        if (Target is not { } piece) return;
        piece.ResetDummyInfo();
        (prevLevel_, isGaugeShown) = (piece.Upgrade, false);
        (textNameMain_.text, textNameSub_.text) = (piece.NameText, piece.SlotText);
        LayOnAnvil(piece);
        OnUnregistMaterialAll();
    }

    private void RegistMaterial(long serial)
    {
        Choose(serial);
        SetAddMaterialInfo();
        // The slot can be found by its serial only after SetAddMaterialInfo has filled the
        // sockets.
        if (materialSlots_.Find(slot => slot.EquipSerial == serial) is { } shown) shown.SetMaterialEffect();
    }

    private void SetAddMaterialInfo()
    {
        foreach (var (index, slot) in materialSlots_.Index()) slot.ShowChosen(Bag.growthMaterialList.ElementAtOrDefault(index));
        materialDesc_.SetActive(Bag.MaterialHeroListCount() == 0);
        SetCost();
        if (Target is not { } piece) return;
        // The order matters: reset, measure the piece's own grade, then feed. Without the reset,
        // materials counted before would be added again, and own would include them.
        piece.ResetDummyInfo();
        float own = GradeOf(piece);
        foreach (var material in Materials()) piece.GainDummyExp(material.Serial, out _);
        materialExp_.text = $"+{Utill.GetNumericString(piece.Exp - piece.RealExp)} {PieceTexts.ExpText.zorSystemString()}";
        SetLevelInfo(piece, own);
    }

    /// <param name="own">What the piece had before it was fed, in grades.</param>
    private void SetLevelInfo(Piece piece, float own)
    {
        var (have, need) = piece.ExpOfGrade;
        grade_.Show($"+{piece.RealUpgrade}", $"+{piece.Upgrade}");
        uItemCardFunc.InitEquipItem(growthSlot_, piece);
        statusEquip_.Init(serial_, heroId_);
        // The gauge gets both grades, so it can set what the piece had apart from what it would
        // gain.
        exp_.Show(own, GradeOf(piece), piece.Facts.IsCapped, PieceTexts.OutOf(have, need), isGaugeShown);
        isGaugeShown = true;
    }

    /// <summary>A piece's grade, with the share of the next one.</summary>
    private static float GradeOf(Piece piece)
    {
        var (have, need) = piece.ExpOfGrade;
        // A +3 piece with 50 of 200 experience gives 3.25. A capped piece has no share of a next
        // grade, so nothing is divided.
        return piece.Upgrade + (piece.Facts.IsCapped ? 0 : (float)have / need);
    }

    private void Refresh(ShowEquipUpgradeDirection message)
    {
        // A failed or empty answer changes nothing, and the choice stays as it was.
        if (message.resp is not { Result: true }) return;
        (isDirection_, isSkip_) = (true, false);
        ShowSkip(true);
        StartTask(ShowResultEffect());
    }

    /// <summary>The materials fly into the piece, which then lights up.</summary>
    private IEnumerator ShowResultEffect()
    {
        var goal = anvil_.Transform;
        for (float time = 0; time <= spacingPlayTime_ && !isSkip_; time += QelTime.DeltaTime)
        {
            // The way starts from the parent socket, not from where the slot is now, so the
            // position depends on the time alone.
            foreach (var slot in materialSlots_)
                slot.Transform.Position = Vector3.Lerp(
                    slot.Transform.Parent!.Position,
                    goal.Position,
                    Ease.Evaluate(EaseType.InCubic, time / spacingPlayTime_)
                );
            yield return null;
        }
        // The slots are emptied while they lie on the anvil; EndPresentation moves them home.
        foreach (var slot in materialSlots_) slot.ShowChosen(None);
        ShowUIEffect(GlintManager.eEffectTag.ItemUpgrade_SlotEffect_01, goal, ref startEffect_, 10);
        ShowUIEffect(GlintManager.eEffectTag.ItemUpgrade_MaterialScroll, slotGrid_.Transform, ref materialScrollEffect_, 10);
        QelUISoundPlayer.LoadAndPlaySound(eUISound.Hero_ExpUp);
        for (float time = 0; time <= ShineTime && !isSkip_; time += QelTime.DeltaTime)
        {
            // The field is set by the first call, so the null check keeps the effect from starting
            // again in later frames.
            if (time > spacingPlayTime_ && resultEffect_ == null)
                ShowUIEffect(GlintManager.eEffectTag.ItemUpgrade_TargetEffect_01, goal, ref resultEffect_, 10);
            yield return null;
        }
        // Must come before StartOver, whose clearing returns at once while isDirection_ is set,
        // and before OnClose can work again.
        EndPresentation();
        // Whoever wanted to go back meanwhile can do so now.
        uContentTopFrame.SetBackButtonAction(OnClose);
        // Opened before StartOver, which overwrites prevLevel_ with the new upgrade.
        if (Target is not null)
            UIManager.OpenUI(eUIType.lobby_EquipLevelUpResult, new Equipment_LevelUpResultInfo(heroId_, serial_, prevLevel_));
        StartOver();
    }

    private void EndPresentation()
    {
        // OnHideUI calls this too, whether or not a presentation is running.
        if (!isDirection_) return;
        isDirection_ = false;
        ShowSkip(false);
        foreach (var slot in materialSlots_) slot.Transform.Position = slot.Transform.Parent!.Position;
        ClearEffects();
    }

    /// <summary>Shows the button to skip in the place of the one that has been pressed.</summary>
    private void ShowSkip(bool isShown)
    {
        skipObj_.SetActive(isShown);
        button_.SceneObject.SetActive(!isShown);
    }

    private void ClearEffects()
    {
        GlintManager.ClearGlint(ref startEffect_);
        GlintManager.ClearGlint(ref resultEffect_);
        GlintManager.ClearGlint(ref materialScrollEffect_);
    }
}
