using Host;
using Qel.Shared;
using static Kit;
using Item = Qel.Logics.Item;

/// <summary>The parcels that can go into a craft, each with a card of its own.</summary>
public class uCostume_Craft_Inventory : Component, ILook
{
    [Ui] private InfiniteScroll<uCostume_Parcel> scroll_;
    [Ui] private SceneObject objectTextNoItem_;

    private const int Places = 12;

    private List<int> listItem_ = [];
    private int onlyStars_;

    public IReadOnlyList<int> Parcels => listItem_;

    Box ILook.Look() => Column(ListOf(out scroll_).OrEmpty(out objectTextNoItem_, "none", "hat"));

    /// <param name="chosenStars">Of the first chosen parcel; 0 while there is none.</param>
    public void Init(CombineType combineType, int chosenStars)
    {
        bool isCompose = combineType == CombineType.CostumeCompose;
        onlyStars_ = isCompose ? chosenStars : 0;
        listItem_ = [.. Item.instance.GetItemListByItemType(ItemType.Consume, true)
            .Where(stack => stack.ItemTable!.eSubType == ItemSubType.UseHeroSkin)
            .SelectMany(static stack => Enumerable.Repeat(stack.ItemTable!.Index, stack.Count))
            .Where(code => !isCompose || CostumeRules.StarsOf(code) <= CostumeRules.MostStarsToCompose)];
        objectTextNoItem_.SetActive(listItem_.Count == 0);
        scroll_.Setup(OnCallback_ScrollItemSetup);
        // Faint empty places fill the last lines.
        scroll_.SetScrollSize(listItem_.Count == 0 ? 0 : Math.Max(listItem_.Count, Places), false);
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
        cell.Mark(
            isChosen: Item.instance.IsExistCostumeMaterialList(index, code),
            isUsable: onlyStars_ == 0 || CostumeRules.StarsOf(code) == onlyStars_
        );
    }
}

/// <summary>A parcel with whom it dresses, from head to foot, and the stars that decide what goes with it.</summary>
public class uCostume_Parcel : Component, ILook, IFillsLines
{
    public const float Wide = 128, High = 160;

    private const float Figure = 146;

    private static readonly Color resting = new(0.62f, 0.58f, 0.70f);

    [Ui] private Image ground_, wearer_;
    [Ui] private QelText stars_;
    [Ui] private SceneObject filled_, chosen_;

    private Action? tapped_;

    Box ILook.Look() =>
        Layers(
                Row(Space()).On("inset"),
                Layers(
                        Row(Space()).On("tier1").As(out ground_),
                        Place(
                                ShopLooks.Rays(Figure * 1.7f, 0.4f),
                                HeroDais.Light(0.3f).At(Alignment.MiddleCenter, 0, 0, Figure, Figure),
                                ShopLooks.Shadow().At(Alignment.LowerCenter, 0, 4, Figure * 0.5f, Figure * 0.11f),
                                Picture(out wearer_).Inside(-4, 6, -4, 14)
                            )
                            .As(out RectMask _),
                        Row(Space()).On("selected").Over(Picture("check", 36), Alignment.UpperRight, inset: 4).As(out chosen_).Hidden()
                    )
                    .Over(
                        Row(Picture("star", 24), Value(out stars_).Edged()).Gap(1).On("pill").Pad(7, 0).Hug(),
                        Alignment.LowerLeft,
                        inset: 4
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
        ground_.Sprite = CommonSprites.GetTierFrameBgLarge(ItemTable.GetData(parcel).ItemTier, false);
        wearer_.Sprite = IconAtlases.Wearing(skin.Index);
        stars_.text = $"{CostumeRules.StarsOf(parcel)}";
    }

    public void Mark(bool isChosen, bool isUsable)
    {
        chosen_.SetActive(isChosen);
        // Who can't go along steps back, but is still told from the others.
        wearer_.Color = ground_.Color = isUsable ? Color.White : resting;
    }

    public void Clear()
    {
        tapped_ = null;
        filled_.SetActive(false);
    }

    private void OnTap() => tapped_?.Invoke();
}
