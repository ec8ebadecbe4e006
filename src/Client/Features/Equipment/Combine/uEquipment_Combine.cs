/*
 * Lets the player pick a target and a material from the bag and asks the server logic to combine
 * them. OnOpenUI takes over the piece and the mode, and OnShowUI clears the screen and then puts
 * that piece back if it may be used. A tap on a card arrives in OnSelectMaterialEquipSlot, which
 * fills or empties the two places held in serial_ and materialSerial_, where values from 1 up mean
 * a chosen piece. OnCombine checks the choice, the confirmed request goes to the bag, and the
 * EquipItemCombineResult that comes back resets the screen through RefreshUI.
 */
using System.Collections;
using Host;
using Qel.Helpers;
using Qel.Shared;
using QelNotify.Lobby;
using static Kit;
using Piece = Qel.Objects.EquipItem;

/// <summary>Two pieces of the bag become a new one. The first that is chosen says what the second must be.</summary>
[Template("uis/kor/lobby/equipment_combine"), Window(eUIType.lobby_EquipItemCombine, UILoadInfo.ParamFlag.main)]
public partial class uEquipment_Combine : OneMaterialScreen, ILook
{
    public class Param : QelDataPool<Param>
    {
        public long Serial { get; set; } = None;
        public CombineType CombineType { get; set; }

        protected override void OnReset() => (Serial, CombineType) = (None, CombineType.None);
    }

    public enum InvenTabType { Weapon, Armor, Accessory, Private }

    private const int Help = 1040, PiecesStarTip = 1300086, PiecesTierTip = 60110016;
    private const int StonesStarTip = 11136, StonesEvolveTip = 11137, SecondTip = 1300088;
    private const int ResultText = 12201;
    private const int MythTitleText = 20000435, MythTip = 20000436, MythSecondTip = 20000437, MythResultText = 20000438;
    private const int ChooseBothText = 4509, ConfirmText = 1051003;
    private const float CardSize = 108, QuestionAbove = 108;

    private static readonly Color glow = Color.Hex("FFB45A"), ember = Color.Hex("FF6A14");

    /// <summary>
    /// Same order as the pills "tier" and "star" in Look. Mind the names: EquipStar raises the
    /// tier, and EquipEvolve raises the stars.
    /// </summary>
    private static readonly CombineType[] modes = [CombineType.EquipStar, CombineType.EquipEvolve];

    /// <summary>
    /// Indexed by InvenTabType, so its order must match that enum and the tabs in Look. Armour and
    /// jewels each cover two slots.
    /// </summary>
    private static readonly List<ItemSubType>[] slotsOfTab =
        [[ItemSubType.Weapon], [ItemSubType.Armor, ItemSubType.Helm], [ItemSubType.Armulet, ItemSubType.Ring], [ItemSubType.Private]];

    [Ui] private List<Toggle> menuToggles_, invenMenuToggle_;
    [Ui] private SceneObject modeBar_, questionMark_, unknown_;
    [Ui] private QelText tipDesc_, tipDesc2_, resultDesc_;
    [Ui] private uEquipment_MaterialEquipSlot currentEquipSlot_, resultEquipSlot_;

    /// <summary>One of the three modes; the types of the stones exist only in requests.</summary>
    private CombineType eCombineType_ = CombineType.EquipEvolve;

    private InvenTabType eInvenTabType_;

    private bool IsMyth => eCombineType_ == CombineType.M_EquipUpgrade;

    private List<ItemSubType> subTypeList_ => slotsOfTab[(int)eInvenTabType_];

    /// <summary>
    /// Without a target there is no cost. TypeFor turns the mode into the type that fits the piece,
    /// as it does for the request, so that price and request agree.
    /// </summary>
    protected override UnitGrowthTable? CostRow =>
        Target is { } piece ? EquipCombineRules.CostRow(EquipCombineRules.TypeFor(eCombineType_, piece.Facts), piece.Evolve) : null;

    Box ILook.Look() =>
        Screen(
            Column(
                    Pills(out menuToggles_, OnModeTab, ["tier", "star"]).As(out modeBar_),
                    Row(
                            Laid(Socket(out currentEquipSlot_, CardSize, "target"), Note("target")),
                            Sign("plus"),
                            Laid(Socket(out materialEquipSlot_, CardSize, "material"), Note("material")),
                            Sign("next"),
                            Laid(Result(), Note(out resultDesc_))
                        )
                        .Tight()
                        .Center()
                        .Grow()
                ),
            [
                Label(out tipDesc_).Center(),
                Note(out tipDesc2_).Center(),
                Space(),
                Row(StackMaterials()).Center(),
                GoButton(OnCombine, Texts.Combine),
            ],
            Tabs(out invenMenuToggle_, OnChangeInvenTab, ["weapons", "armour", "jewels", "keepsakes"]),
            Row(Title("unknown").Sized(76f).Edged()).Center().At(Alignment.LowerCenter, 0, QuestionAbove, 80, 100).As(out questionMark_)
        );

    public override IEnumerator OnOpenUI(object? param)
    {
        // With any other parameter the piece and mode are left as they stand.
        if (param is not Param given) yield break;
        (serial_, eCombineType_) = (given.Serial, EquipCombineRules.ModeOf(given.CombineType));
        // Only after both values are copied: the pool resets the Param to None.
        given.PushSelf();
    }

    public override void OnShowUI()
    {
        base.OnShowUI();
        Listen<EquipItemCombineResult>(OnCombineResult);
        // Read before RefreshUI, which clears serial_ and with it the target.
        var first = Target;
        // Gives -1 without a match, which Math.Max below turns into the first tab. A ring is found
        // in the third entry and opens tab 2, Accessory.
        int tab = first is null ? 0 : Array.FindIndex(slotsOfTab, slots => slots.Contains(ItemRules.SlotOf(first.EquipSlotType)));
        eInvenTabType_ = (InvenTabType)Math.Max(0, tab);
        foreach (var (index, toggle) in invenMenuToggle_.Index()) toggle.SetSilently(index == (int)eInvenTabType_);
        RefreshUI();
        // A stone need not pass CheckTarget in the present mode, because RegistFirstMaterial
        // switches to the mode that fits it. Other pieces keep the mode and must pass.
        if (first is not null && EquipCombineRules.IsCandidate(eCombineType_, null, first.Facts)
            && (first.Facts.IsStone || EquipCombineRules.CheckTarget(eCombineType_, first.Facts) == CombineRefusal.None))
            EquipPrompts.TakeUnlocked(first, () => RegistFirstMaterial(first));
    }

    public override void SetBaseUI() => SetFrame(IsMyth ? MythTitleText : Texts.Combine, IsMyth ? -1 : Help);

    /// <summary>
    /// A given combineType decides alone; isStar counts only when that is None, and then true means
    /// EquipStar and false EquipEvolve. A real change empties both places.
    /// </summary>
    public void OnChangeMode(bool isStar, CombineType combineType)
    {
        var mode =
            combineType != CombineType.None ? EquipCombineRules.ModeOf(combineType)
            : isStar ? CombineType.EquipStar
            : CombineType.EquipEvolve;
        // Keeps the present choice when the mode stays the same, since RefreshUI would clear it.
        if (mode == eCombineType_) return;
        eCombineType_ = mode;
        RefreshUI();
    }

    public void OnChangeInvenTab(int index)
    {
        // Acts only for the toggle that is on, so the one being switched off does not set the tab.
        if (!invenMenuToggle_[index].IsOn) return;
        eInvenTabType_ = (InvenTabType)index;
        RefreshEquips();
    }

    /// <summary>
    /// The checks run in order and the first that fails gives the message: both pieces chosen,
    /// enough stack materials, enough gold.
    /// </summary>
    public void OnCombine()
    {
        if (Target is null || Bag.GetEquipItem(materialSerial_) is null)
            Dialog.Note(ChooseBothText);
        else if (isNotEnoughMaterial_)
            Dialog.Note(Texts.FewMaterials);
        else if (costText_.IsShort)
            ContentHelper.NeedMoreResources(eResrouceType.Gold);
        else
            PopupConfirmCombine();
    }

    protected override void RefreshEquips() => materialEquipInventory_.RefreshEquipsForCombine(eCombineType_, subTypeList_, serial_);

    /// <summary>
    /// A tap on the target frees both places, a tap on the material only the second. Once both are
    /// filled, any other piece is ignored. Otherwise the piece is tested as target if there is none
    /// yet, or as material against the target. So tapping A, B, then A again leaves nothing chosen.
    /// </summary>
    protected override void OnSelectMaterialEquipSlot(long serial, bool byHand)
    {
        if (serial == serial_)
            RefreshFirstMaterialSelect(None);
        else if (serial == materialSerial_)
            SetMaterial(None);
        else if (Bag.GetEquipItem(serial) is not { } piece || materialSerial_ >= 1)
            return;
        else if (Target is not { } target)
            Take(piece, EquipCombineRules.CheckTarget(eCombineType_, piece.Facts), () => CheckRegistFirstMaterial(piece));
        else
            Take(piece, EquipCombineRules.CheckMaterial(eCombineType_, target.Facts, piece.Facts), () => SetMaterial(serial));
    }

    private void OnModeTab(int index) => OnChangeMode(false, modes[index]);

    private void OnCombineResult(EquipItemCombineResult _) => RefreshUI();

    /// <summary>Shows the screen with nothing chosen.</summary>
    private void RefreshUI()
    {
        modeBar_.SetActive(!IsMyth);
        foreach (var (index, toggle) in menuToggles_.Index()) toggle.SetSilently(modes[index] == eCombineType_);
        RefreshFirstMaterialSelect(None);
        RefreshEquips();
    }

    private void Take(Piece piece, CombineRefusal refusal, Action take)
    {
        // The value of a refusal is also the number of the text that explains it, so a new
        // CombineRefusal needs a matching text.
        if (refusal != CombineRefusal.None) Dialog.Note((int)refusal);
        else EquipPrompts.TakeUnlocked(piece, take);
    }

    private void CheckRegistFirstMaterial(Piece piece)
    {
        // In this mode a top stone cannot go up by a tier, and registering it switches the screen
        // to EquipEvolve; the player is asked before that happens.
        if (piece.Facts.IsTopStone && eCombineType_ == CombineType.EquipStar)
            Dialog.Ask(Texts.TopStoneQuestion, () => RegistFirstMaterial(piece));
        else
            RegistFirstMaterial(piece);
    }

    private void RegistFirstMaterial(Piece piece)
    {
        // Must come first: a change of mode runs RefreshUI, which would throw away a piece
        // registered before it.
        ChangeEvolveCombineMode(piece);
        RefreshFirstMaterialSelect(piece.Serial);
    }

    /// <summary>A stone has only one way up: tiers until it has the highest of its stars, then a star.</summary>
    private void ChangeEvolveCombineMode(Piece piece)
    {
        // A top stone passes false and lands in EquipEvolve, any other stone passes true and lands
        // in EquipStar. Pieces that are no stones keep the mode.
        if (piece.Facts.IsStone) OnChangeMode(!piece.Facts.IsTopStone, CombineType.None);
    }

    /// <summary>The material goes with the target before.</summary>
    private void RefreshFirstMaterialSelect(long serial)
    {
        // Releases the old card while serial_ still names it; after the next line its serial would
        // be lost.
        if (serial_ >= 1) Release(serial_);
        serial_ = serial;
        if (serial >= 1) Choose(serial);
        SetMaterial(None);
        // In myth mode the whole list is filled anew for the target; the other modes only adapt
        // the list that is there.
        if (IsMyth) RefreshEquips();
        else materialEquipInventory_.RefreshEquipsForCombineSelect(eCombineType_, serial_);
        // The tabs are locked while a target is chosen and open again once it is taken back.
        foreach (var toggle in invenMenuToggle_) toggle.Interactable = serial < 1;
        currentEquipSlot_.ShowChosen(serial);
        SetTipDesc();
        SetCombineResultInfo(Target);
    }

    /// <summary>
    /// The tip depends on mode and target. The pattern for "not a stone" also matches a missing
    /// target, so an empty screen shows the tips for ordinary pieces.
    /// </summary>
    private void SetTipDesc()
    {
        int tip =
            IsMyth ? MythTip
            : Target is not { Facts.IsStone: true } ? eCombineType_ == CombineType.EquipEvolve ? PiecesStarTip : PiecesTierTip
            : eCombineType_ == CombineType.EquipEvolve ? StonesEvolveTip
            : StonesStarTip;
        tipDesc_.text = tip.zorSystemString();
        tipDesc2_.text = (IsMyth ? MythSecondTip : SecondTip).zorSystemString();
        resultDesc_.text = (IsMyth ? MythResultText : ResultText).zorSystemString();
    }

    /// <summary>The card of what comes out; on the anvil lies only a shape yet.</summary>
    private Box Result()
    {
        var socket = Card(out SceneObject _, CardSize, "result");
        // The result slot lies hidden over the whole socket until SetCombineResultInfo has a
        // target to show in it.
        Widget(out resultEquipSlot_).Hidden().Element.Fill(socket.Element);
        return socket.Over(Title("unknown").Sized(54f).Edged().Width(60).As(out unknown_));
    }

    private static Box Laid(Box card, Box words) => Column(Row(card).Center(), words.Center()).Gap(6).Center().Grow();

    /// <summary>Level with the cards, whose notes stand below them.</summary>
    private static Box Sign(string icon) => Column(Picture(icon, 26), new Box("foot").Height(24)).Flush().Center().Hug();

    /// <summary>
    /// Shows the outcome in the result slot and on the anvil. Only myth mode can name a definite
    /// item; otherwise the target's own shape stands in, with the question mark. Without a target
    /// the slot is hidden and the anvil cleared.
    /// </summary>
    private void SetCombineResultInfo(Piece? target)
    {
        resultEquipSlot_.SceneObject.SetActive(target is not null);
        int stars = target is null ? 0 : EquipCombineRules.StarsOfResult(eCombineType_, target.Evolve);
        int? known = target is not null && IsMyth ? RarestMyth(target) : null;
        // ResultInit runs only if there is a code, and it also fills the slot; if it returns
        // false, the shape below is shown instead.
        bool isKnown = known is { } code && resultEquipSlot_.ResultInit(code, target!.ItemTier + 1, 0, 0, stars);
        // Only EquipStar moves the tier: a target of tier 3 is shown with tier 4 there and stays
        // at 3 in EquipEvolve.
        if (!isKnown && target?.ItemTable is { } kind)
            resultEquipSlot_.ShowPieceShape(kind, target.ItemTier + (eCombineType_ == CombineType.EquipStar ? 1 : 0), stars);
        questionMark_.SetActive(!isKnown);
        // Unlike the question mark, which also shows on an empty screen, this sign needs a target.
        unknown_.SetActive(!isKnown && target is not null);
        anvil_.Shine(target is null ? ember : glow, target is null ? 0 : 0.9f);
        if (isKnown) anvil_.Show(ItemTable.GetData(known!.Value));
        else if (target?.ItemTable is { } item) anvil_.ShowPieceShape(item);
        else anvil_.Clear();
    }

    /// <summary>
    /// Follows the target's recipe to its random box and returns the item with the lowest
    /// probability: of 50, 30 and 20 it takes the one with 20, and of equals the first. Null means
    /// no recipe, no box, or a list that is empty or does not start with an item.
    /// </summary>
    private static int? RarestMyth(Piece target)
    {
        if (ItemHelper.GetCombineTable(target.Id, target.ItemTier) is not { } recipe) return null;
        if (RandomBoxTable.table_.FindData(recipe.Reward1) is not { } box)
        {
            QelDebug.LogError($"Cannot find RandomBoxTable (Index: {recipe.Reward1})");
            return null;
        }
        var entries = ItemHelper.GetRandomBoxRewards(box, false);
        int? rarest = entries is [{ RewardType: TableType.ItemTable }, ..]
            ? entries.MinBy(static entry => entry.probability)!.TableIndex
            : null;
        // The list is handed back only after the index has been read from it.
        ItemHelper.ClearRandomBoxRewardList(entries);
        return rarest;
    }

    private void PopupConfirmCombine() => Dialog.Ask(ConfirmText, () =>
    {
        // The target is looked up again on confirmation, so nothing is sent if it has gone while
        // the question was open.
        if (Target is { } target)
            Bag.RequestEquipItemCombine(EquipCombineRules.TypeFor(eCombineType_, target.Facts), serial_, materialSerial_);
    }, confirm: Texts.Combine);
}
