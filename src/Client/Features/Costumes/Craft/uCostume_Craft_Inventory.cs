/*
 * Lists the parcels a craft may take and marks those already chosen. Init turns the player's
 * stacks into one entry per parcel, and the scroll calls back to fill each cell from that list. A
 * tap passes item code and list position to uCostume_Craft, which changes the choice in
 * Item.instance and calls Init again. The cells hold no choice of their own; their marks are read
 * anew from there.
 */
using Host;
using Qel.Shared;
using static Kit;
using Item = Qel.Logics.Item;

/// <summary>The parcels that can go into a craft, each with a card of its own.</summary>
public class uCostume_Craft_Inventory : Component, ILook
{
    [Ui] private InfiniteScroll<uCostume_Parcel> scroll_;
    [Ui] private SceneObject objectTextNoItem_;

    /// <summary>
    /// The list is padded to whole lines and to six cells at least: 7 parcels give 8 cells, 1 gives
    /// 6, none gives 0.
    /// </summary>
    private const int Columns = 2, Places = 6;

    private List<int> listItem_ = [];
    /// <summary>
    /// 0 lets parcels of any stars be used.
    /// </summary>
    private int onlyStars_;

    public IReadOnlyList<int> Parcels => listItem_;

    Box ILook.Look() => Column(ListOf(out scroll_).OrEmpty(out objectTextNoItem_, "none", "hat"));

    /// <param name="chosenStars">Of the first chosen parcel; 0 while there is none.</param>
    public void Init(CombineType combineType, int chosenStars)
    {
        bool isCompose = combineType == CombineType.CostumeCompose;
        onlyStars_ = isCompose ? chosenStars : 0;
        // A stack of 3 becomes three entries. Parcels whose stars don't match stay in the list and
        // are just marked, because the chosen slots are positions in it and would point elsewhere
        // if entries dropped out.
        listItem_ = [.. Item.instance.GetItemListByItemType(ItemType.Consume, true)
            .Where(stack => stack.ItemTable!.eSubType == ItemSubType.UseHeroSkin)
            .SelectMany(static stack => Enumerable.Repeat(stack.ItemTable!.Index, stack.Count))
            .Where(code => !isCompose || CostumeRules.StarsOf(code) <= CostumeRules.MostStarsToCompose)];
        objectTextNoItem_.SetActive(listItem_.Count == 0);
        scroll_.Setup(OnCallback_ScrollItemSetup);
        // Faint empty places fill the last lines.
        scroll_.SetScrollSize(listItem_.Count == 0 ? 0 : Math.Max(listItem_.Count + listItem_.Count % Columns, Places), false);
        scroll_.Refresh();
    }

    private void OnCallback_ScrollItemSetup(int index, uCostume_Parcel cell)
    {
        if (index >= listItem_.Count)
        {
            cell.Clear();
            return;
        }
        int code = listItem_[index];
        cell.Show(code, () => uCostume_Craft.OnClickMaterialSlot(code, index));
        // Must follow Show, which resets both marks.
        cell.Mark(
            isChosen: Item.instance.IsExistCostumeMaterialList(index, code),
            isUsable: onlyStars_ == 0 || CostumeRules.StarsOf(code) == onlyStars_
        );
    }
}

/// <summary>A parcel with whom it dresses, from head to foot, and the stars that decide what goes with it.</summary>
public class uCostume_Parcel : Component, ILook, IFillsLines
{
    public const float Wide = 172, High = 152;

    private static readonly Color empty = new(0.45f, 0.4f, 0.5f, 0.34f);

    [Ui] private CostumeCard card_;
    [Ui] private SceneObject filled_, chosen_;

    private Action? tapped_;

    Box ILook.Look() =>
        Layers(
                Row(Space()).On("well").Tint(empty),
                Layers(
                        Widget(out card_),
                        Row(Space())
                            .On("selected")
                            .Over(CostumeCard.Tick(), Alignment.UpperRight, inset: 4)
                            .As(out chosen_)
                            .Hidden()
                    )
                    .As(out filled_)
            )
            .Width(Wide)
            .Height(High)
            .OnClick(OnTap);

    public void Show(int parcel, Action tapped)
    {
        tapped_ = tapped;
        filled_.SetActive(true);
        Mark(false, true);
        if (CostumeRules.SkinOf(parcel) is not { } skin) return;
        card_.Show(parcel, skin);
    }

    /// <summary>
    /// Leaves the tap alone: an unusable parcel still reports it, and OnSelect decides.
    /// </summary>
    public void Mark(bool isChosen, bool isUsable)
    {
        chosen_.SetActive(isChosen);
        card_.IsOpen = isUsable;
    }

    /// <summary>
    /// Hides the contents but not the well beneath, which remains as the empty place. Dropping the
    /// action keeps a tap there from choosing the former parcel.
    /// </summary>
    public void Clear()
    {
        tapped_ = null;
        filled_.SetActive(false);
    }

    private void OnTap() => tapped_?.Invoke();
}
