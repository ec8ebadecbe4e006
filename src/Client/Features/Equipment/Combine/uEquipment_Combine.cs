using System.Collections;
using Host;
using Qel.Helpers;
using Qel.Shared;
using QelNotify.Lobby;
using static Kit;
using Piece = Qel.Objects.EquipItem;

/// <summary>Two pieces of the bag become a new one. The first that is chosen says what the second must be.</summary>
[Template("uis/kor/lobby/equipment_combine")]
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
    private const float CardSize = 124, ResultSize = 208, PromiseSize = 268;

    private static readonly Color glow = Color.Hex("FFB45A");

    private static readonly CombineType[] modes = [CombineType.EquipStar, CombineType.EquipEvolve];

    private static readonly List<ItemSubType>[] slotsOfTab =
        [[ItemSubType.Weapon], [ItemSubType.Armor, ItemSubType.Helm], [ItemSubType.Armulet, ItemSubType.Ring], [ItemSubType.Private]];

    [Ui] private List<Toggle> menuToggles_, invenMenuToggle_;
    [Ui] private SceneObject modeBar_, questionMark_, light_;
    [Ui] private Image coming_;
    [Ui] private QelText tipDesc_, tipDesc2_, resultDesc_;
    [Ui] private uEquipment_MaterialEquipSlot currentEquipSlot_, resultEquipSlot_;

    /// <summary>One of the three modes; the types of the stones exist only in requests.</summary>
    private CombineType eCombineType_ = CombineType.EquipEvolve;

    private InvenTabType eInvenTabType_;

    private bool IsMyth => eCombineType_ == CombineType.M_EquipUpgrade;

    private List<ItemSubType> subTypeList_ => slotsOfTab[(int)eInvenTabType_];

    protected override UnitGrowthTable? CostRow =>
        Target is { } piece ? EquipCombineRules.CostRow(EquipCombineRules.TypeFor(eCombineType_, piece.Facts), piece.Evolve) : null;

    Box ILook.Look() =>
        Screen(
            Column(
                Choices(out menuToggles_, OnModeTab, ["tier", "star"]).As(out modeBar_),
                Column(
                        Row(
                                Laid(Socket(out currentEquipSlot_, CardSize, "target"), Label("target")),
                                Towards(fromLeft: true),
                                Laid(Coming(), Label(out resultDesc_)),
                                Towards(fromLeft: false),
                                Laid(Socket(out materialEquipSlot_, CardSize, "material"), Label("material"))
                            )
                            .Center(),
                        Row(StackMaterials()).Center()
                    )
                    .Center()
                    .Grow(),
                Panel(Label(out tipDesc_).Center(), Note(out tipDesc2_).Center()).Tight(),
                GoButton(OnCombine, Texts.Combine)
            ),
            Tabs(out invenMenuToggle_, OnChangeInvenTab, ["weapons", "armour", "jewels", "keepsakes"])
        );

    public override IEnumerator OnOpenUI(object? param)
    {
        if (param is not Param given) yield break;
        (serial_, eCombineType_) = (given.Serial, EquipCombineRules.ModeOf(given.CombineType));
        given.PushSelf();
    }

    public override void OnShowUI()
    {
        base.OnShowUI();
        Listen<EquipItemCombineResult>(OnCombineResult);
        var first = Target;
        int tab = first is null ? 0 : Array.FindIndex(slotsOfTab, slots => slots.Contains(ItemRules.SlotOf(first.EquipSlotType)));
        eInvenTabType_ = (InvenTabType)Math.Max(0, tab);
        foreach (var (index, toggle) in invenMenuToggle_.Index()) toggle.SetSilently(index == (int)eInvenTabType_);
        RefreshUI();
        if (first is not null && EquipCombineRules.IsCandidate(eCombineType_, null, first.Facts)
            && (first.Facts.IsStone || EquipCombineRules.CheckTarget(eCombineType_, first.Facts) == CombineRefusal.None))
            EquipPrompts.TakeUnlocked(first, () => RegistFirstMaterial(first));
    }

    public override void SetBaseUI() => SetFrame(IsMyth ? MythTitleText : Texts.Combine, IsMyth ? -1 : Help);

    public void OnChangeMode(bool isStar, CombineType combineType)
    {
        var mode =
            combineType != CombineType.None ? EquipCombineRules.ModeOf(combineType)
            : isStar ? CombineType.EquipStar
            : CombineType.EquipEvolve;
        if (mode == eCombineType_) return;
        eCombineType_ = mode;
        RefreshUI();
    }

    public void OnChangeInvenTab(int index)
    {
        if (!invenMenuToggle_[index].IsOn) return;
        eInvenTabType_ = (InvenTabType)index;
        RefreshEquips();
    }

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

    /// <summary>Nothing is chosen.</summary>
    private void RefreshUI()
    {
        modeBar_.SetActive(!IsMyth);
        foreach (var (index, toggle) in menuToggles_.Index()) toggle.SetSilently(modes[index] == eCombineType_);
        RefreshFirstMaterialSelect(None);
        RefreshEquips();
    }

    private void Take(Piece piece, CombineRefusal refusal, Action take)
    {
        if (refusal != CombineRefusal.None) Dialog.Note((int)refusal);
        else EquipPrompts.TakeUnlocked(piece, take);
    }

    private void CheckRegistFirstMaterial(Piece piece)
    {
        if (piece.Facts.IsTopStone && eCombineType_ == CombineType.EquipStar)
            Dialog.Ask(Texts.TopStoneQuestion, () => RegistFirstMaterial(piece));
        else
            RegistFirstMaterial(piece);
    }

    private void RegistFirstMaterial(Piece piece)
    {
        ChangeEvolveCombineMode(piece);
        RefreshFirstMaterialSelect(piece.Serial);
    }

    /// <summary>A stone has only one way up: tiers until it has the highest of its stars, then a star.</summary>
    private void ChangeEvolveCombineMode(Piece piece)
    {
        if (piece.Facts.IsStone) OnChangeMode(!piece.Facts.IsTopStone, CombineType.None);
    }

    /// <summary>The material goes with the target before.</summary>
    private void RefreshFirstMaterialSelect(long serial)
    {
        if (serial_ >= 1) Release(serial_);
        serial_ = serial;
        if (serial >= 1) Choose(serial);
        SetMaterial(None);
        if (IsMyth) RefreshEquips();
        else materialEquipInventory_.RefreshEquipsForCombineSelect(eCombineType_, serial_);
        foreach (var toggle in invenMenuToggle_) toggle.Interactable = serial < 1;
        currentEquipSlot_.ShowChosen(serial);
        SetTipDesc();
        SetCombineResultInfo(Target);
    }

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

    /// <summary>Only a shape in the light yet.</summary>
    private Box Coming()
    {
        var shape = new Box("coming").As(out coming_).At(Alignment.MiddleCenter, 0, 22, PromiseSize, PromiseSize);
        var place = Place(
                Radiance.At(0, 22, PromiseSize * 1.3f).As(out light_),
                shape,
                Widget(out resultEquipSlot_).At(Alignment.LowerCenter, 0, 0, CardSize * 1.3f, CardSize * 1.3f),
                Row(Title("unknown").Sized(72f).Edged()).At(Alignment.MiddleCenter, 4, 26, 60, 84).As(out questionMark_)
            )
            .Size(ResultSize);
        (coming_.RaycastTarget, coming_.Enabled) = (false, false);
        return place;
    }

    private static Box Laid(Box card, Box words) => Column(card, Tag(words)).Center().Hug();

    /// <summary>An arrow to the result, which lies on the anvil; level with the cards, whose notes stand below them.</summary>
    private static Box Towards(bool fromLeft)
    {
        var arrow = Picture("next", 40);
        arrow.Element.Transform.LocalScale = new(fromLeft ? 1 : -1, 1, 1);
        return Column(arrow, new Box("foot").Height(18)).Center().Hug();
    }

    private void SetCombineResultInfo(Piece? target)
    {
        resultEquipSlot_.SceneObject.SetActive(target is not null);
        int stars = target is null ? 0 : EquipCombineRules.StarsOfResult(eCombineType_, target.Evolve);
        bool isKnown =
            target is not null
            && IsMyth
            && RarestMyth(target) is { } code
            && resultEquipSlot_.ResultInit(code, target.ItemTier + 1, 0, 0, stars);
        if (!isKnown) resultEquipSlot_.SetEmptyEquipSlot(0, stars);
        resultEquipSlot_.ShowFrame(isKnown);
        questionMark_.SetActive(!isKnown);
        light_.SetActive(target is not null);
        coming_.Enabled = !isKnown && target?.ItemTable is not null;
        if (!coming_.Enabled) return;
        var shape = IconAtlases.Promise(target!.ItemTable!);
        Looks.Show(coming_, shape ?? IconAtlases.Treasure(target.ItemTable!));
        (coming_.Additive, coming_.Color) = shape is null ? (1, glow) : (0, Color.White);
    }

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
        ItemHelper.ClearRandomBoxRewardList(entries);
        return rarest;
    }

    private void PopupConfirmCombine() => Dialog.Ask(ConfirmText, () =>
    {
        if (Target is { } target)
            Bag.RequestEquipItemCombine(EquipCombineRules.TypeFor(eCombineType_, target.Facts), serial_, materialSerial_);
    });
}
