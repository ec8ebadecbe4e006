/*
 * Lists the bag's pieces that a growth accepts and greys those that cannot be taken now. The
 * Refresh methods choose the rules; List stores the serials, works out the grey set and rebuilds
 * the scroll, whose callback fills each card from both collections. RefreshEquipsForCombineSelect
 * renews only the grey set. Which materials are registered is kept by Qel.Logics.Item: automatic
 * choice sends a notification for each piece, and incoming notifications bring the cancel button
 * up to date.
 */
using Host;
using Qel.Consts;
using Qel.Helpers;
using Qel.Shared;
using QelNotify.Lobby;
using static Kit;
using static Qel.Objects.Item;
using Piece = Qel.Objects.EquipItem;

/// <summary>The pieces of the bag that a growth can use up. The choice is the screen's; the cards only follow it.</summary>
public class uEquipment_MaterialEquipInventory : QelScenelet, ILook
{
    private const int NothingToFeedText = 3814, NothingToCombineText = 1461, NothingFilteredText = Texts.NothingFitsChoice;
    private const int MostAtOnce = 24;

    [Ui] private InfiniteScroll<uEquipment_MaterialEquipSlot> scroll_;
    [Ui] private QelText emptyDesc_;
    [Ui] private Button button_;
    [Ui] private SceneObject bulkButtons_;

    private readonly List<ItemTypeInfo> listEquips_ = new(64);
    private readonly HashSet<long> equipImPossibleList_ = [];
    private readonly EquipFilter filter_ = new();

    /// <summary>What is greyed is named in the set above, whatever is locked.</summary>
    private bool isCombine_;

    private static Qel.Logics.Item Bag => Qel.Logics.Item.instance;

    Box ILook.Look() => Column(
        ListOf(out scroll_).OrEmpty(out emptyDesc_, NothingToFeedText, "bag"),
        Row(Button(OnCancel).Neutral().As(out button_).Grow(), Button(OnAutoButton).Grow()).As(out bulkButtons_).Hidden());

    /// <summary>
    /// Passes no grey rule, so the cards keep their own greying of locked pieces. Only this growth
    /// brings out the buttons for choosing and cancelling many at once.
    /// </summary>
    public void RefreshEquips(long heroId, long equipSerial)
    {
        bulkButtons_.SetActive(true);
        ListFor(heroId, equipSerial, NothingToFeedText, EquipGrowthRules.Feeds, null);
    }

    public void RefreshEquipsForReforge(long heroId, long serial) =>
        ListFor(heroId, serial, Texts.NoPieceFits, EquipGrowthRules.Reforges, null);

    /// <summary>
    /// Pieces that fit but are locked or not yet ripe stay in the list, greyed, instead of being
    /// left out.
    /// </summary>
    public void RefreshEquipsForTranscend(long heroId, long serial) =>
        ListFor(
            heroId,
            serial,
            Texts.NoPieceFits,
            EquipGrowthRules.Transcends,
            static piece => piece.Lock || !EquipGrowthRules.IsRipeTranscendMaterial(piece.Facts)
        );

    /// <param name="equipSerial">The piece that was chosen first, or -1.</param>
    public void RefreshEquipsForCombine(CombineType combineType, List<ItemSubType> itemSubTypeList, long equipSerial)
    {
        // Null when the serial is -1 or no longer in the bag; the rules then judge each piece as a
        // possible first choice.
        var first = Bag.GetEquipItem(equipSerial)?.Facts;
        List(
            NothingToCombineText,
            piece =>
                itemSubTypeList.Contains(ItemRules.SlotOf(piece.EquipSlotType))
                && EquipCombineRules.IsCandidate(combineType, first, piece.Facts),
            piece => IsGreyForCombine(combineType, first, piece)
        );
    }

    /// <summary>The list stays; only what is greyed changes.</summary>
    public void RefreshEquipsForCombineSelect(CombineType combineType, long equipSerial)
    {
        var first = Bag.GetEquipItem(equipSerial)?.Facts;
        SetEquipImpossibleList(piece => IsGreyForCombine(combineType, first, piece));
        // A scroll that was never set up has no cards to redraw; List will read the new set when
        // it builds them.
        if (scroll_.IsReady) scroll_.Refresh();
    }

    public void OnCancel()
    {
        if (Bag.MaterialHeroListCount() > 0) EquipmentNotify.OnUnregistMaterialAll();
    }

    public void OnAutoButton()
    {
        // Loaded before the popup opens, because the popup ticks its toggles from this object. It
        // also edits the same object, so RegistAuto finds the player's choice in it.
        filter_.LoadFilter(EquipFilter.EquipUpgradeFilterKey, EquipFilter.Common);
        UIManager.OpenUI(eUIType.common_EquipFilterPopup, new EquipFilterInfo { equipFilter_ = filter_, Callback = RegistAuto });
    }

    protected override void OnEnabled() => Listen<EquipmentNotify>(OnEquipmentNotify);

    protected override void OnDisabled() => ListenNoMore();

    private static bool IsGreyForCombine(CombineType mode, PieceFacts? first, Piece piece)
    {
        var facts = piece.Facts;
        // Without a first piece, a piece is grey if it could not be the target.
        if (first is not { } target) return EquipCombineRules.CheckTarget(mode, facts) != CombineRefusal.None;
        // For M_EquipUpgrade only the lock counts once the first piece is chosen; other modes ask
        // whether the piece may be its material.
        return mode == CombineType.M_EquipUpgrade
            ? piece.Lock
            : EquipCombineRules.CheckMaterial(mode, target, facts) != CombineRefusal.None;
    }

    private void ListFor(long heroId, long serial, int emptyText, Func<PieceFacts, PieceFacts, bool> fits, Predicate<Piece>? grey)
    {
        // The target itself is never offered as its own material. If it cannot be found, the list
        // stays as it was.
        if (ItemHelper.FindEquipItem(heroId, serial) is { } target)
            List(emptyText, piece => piece.Serial != serial && fits(target.Facts, piece.Facts), grey);
    }

    private void List(int emptyText, Predicate<Piece> listed, Predicate<Piece>? grey)
    {
        var pieces = Bag.GetEquipItemsAll()?.FindAll(listed) ?? [];
        pieces = ItemHelper.SortByStandardOfEvolve(pieces, true, null);
        listEquips_.Clear();
        listEquips_.AddRange(
            pieces.Select(static piece => new ItemTypeInfo(
                Qel.Objects.Item.ItemType.EquipItem,
                LimitType.None,
                ItemSubType.None,
                piece.Serial,
                0
            ))
        );
        // Must follow the filling of listEquips_, which it walks through, and precede the scroll,
        // whose cards read the grey set.
        SetEquipImpossibleList(grey);
        SetCancelButton();
        emptyDesc_.SceneObject.SetActive(pieces.Count == 0);
        emptyDesc_.text = emptyText.zorSystemString();
        scroll_.PlaceSize = 112;
        // The callback is handed over only once; later lists just clear and resize the same
        // scroll.
        if (!scroll_.IsReady) scroll_.Setup(OnCallback_ScrollItemSetup);
        scroll_.Clear();
        scroll_.SetScrollSize(pieces.Count, false);
        scroll_.SetScrollPosition(0);
    }

    private void SetEquipImpossibleList(Predicate<Piece>? grey)
    {
        // Remembers whether there was a rule at all, as an empty set could also mean that the rule
        // greyed nothing.
        isCombine_ = grey is not null;
        equipImPossibleList_.Clear();
        foreach (var entry in listEquips_)
            if (Bag.GetEquipItem(entry.data) is { } piece && grey?.Invoke(piece) == true) equipImPossibleList_.Add(entry.data);
    }

    private void OnCallback_ScrollItemSetup(int index, uEquipment_MaterialEquipSlot slot)
    {
        if (index >= listEquips_.Count) return;
        slot.Init(listEquips_[index].data, true, true);
        // Comes after Init, which greys by lock alone, so that the rule of the growth has the last
        // word.
        if (isCombine_) slot.SetUsable(!equipImPossibleList_.Contains(listEquips_[index].data));
    }

    private void RegistAuto()
    {
        filter_.ApplyEquipFilter(listEquips_);
        // Serials that are no longer in the bag give null and are dropped by OfType. Among pieces
        // not made for feeding, upgrade outweighs stars and tier: an upgrade of 0 with 5 stars
        // goes before an upgrade of 1 with 1 star.
        var cheapest = CheapestFirst(filter_.itemTypeInfoList.Select(static entry => Bag.GetEquipItem(entry.data)).OfType<Piece>())
            .ToList();
        if (cheapest.Count == 0) Dialog.Note(NothingFilteredText);
        // TakeWhile reads the count anew before each piece, so what the notifications register on
        // the way counts towards the limit. Pieces registered earlier are skipped, not sent again,
        // since the same notification also serves a touch on a card.
        foreach (var piece in cheapest.TakeWhile(static _ => Bag.MaterialHeroListCount() < MostAtOnce))
            if (!Bag.IsExistMaterialHeroList(piece.Serial)) EquipmentNotify.OnSelectMaterialSlot(piece.Serial, false);
    }

    /// <summary>What is made for feeding, then the weakest of the others; last what was upgraded.</summary>
    public static IEnumerable<Piece> CheapestFirst(IEnumerable<Piece> pieces) =>
        pieces
            .OrderByDescending(static piece => ItemRules.IsExperiencePiece(piece.EquipSlotType))
            .ThenBy(static piece => (piece.Upgrade, piece.Evolve, piece.ItemTier));

    private void OnEquipmentNotify(EquipmentNotify message)
    {
        // A registered piece is no longer held as grey, so its card stays usable when the scroll
        // fills it again.
        if (message.Notify == EquipmentNotify.eNotify.RegistMaterialSlot) equipImPossibleList_.Remove(message.Serial);
        SetCancelButton();
    }

    private void SetCancelButton() => button_.Interactable = Bag.MaterialHeroListCount() > 0;
}
