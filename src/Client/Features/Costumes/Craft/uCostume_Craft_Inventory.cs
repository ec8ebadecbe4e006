using Host;
using Qel.Shared;
using static Kit;
using Item = Qel.Logics.Item;

/// <summary>The parcels that can go into a craft, each with a card of its own.</summary>
public class uCostume_Craft_Inventory : Component, ILook
{
    [Ui] private InfiniteScroll<LargeCardCell> scroll_;
    [Ui] private SceneObject objectTextNoItem_;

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
        scroll_.PlaceSize = LargeCardCell.Large;
        scroll_.Setup(OnCallback_ScrollItemSetup);
        scroll_.SetScrollSize(listItem_.Count, false);
        scroll_.Refresh();
    }

    private void OnCallback_ScrollItemSetup(int index, LargeCardCell cell)
    {
        if (index >= listItem_.Count) return;
        int code = listItem_[index];
        var card = cell.Show(code, () => uCostume_Craft.OnClickMaterialSlot(code, index));
        uCostume_Craft.ShowStars(card, code);
        card.SetCheck(Item.instance.IsExistCostumeMaterialList(index, code));
        card.SetEnable(onlyStars_ == 0 || CostumeRules.StarsOf(code) == onlyStars_);
    }
}
