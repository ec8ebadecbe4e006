using Host;
using Qel.Helpers;
using Qel.Shared;
using ItemInfo = Qel.Objects.Item.ItemInfo;

/// <summary>Essences are made of those with fewer stars; the server works the chain out again.</summary>
[Template("uis/kor/lobby/essence_popup_autufill"), Window(eUIType.lobby_Essence_Popup_AutoFill)]
public partial class uEssence_Popup_AutoFill : AutoFillPopup
{
    protected override WorkScene.Trade Trade => WorkScene.Trade.EssenceMaker;

    protected override int ShortageText => Texts.FewEssences;

    /// <summary>Only those with the fewest stars must be there.</summary>
    protected override bool IsMadeOnTheWay(int place) => place > 0;

    /// <param name="listMakeEssence">What is to be made, from the wanted essence downward.</param>
    public void Init(List<ItemInfo> listMakeEssence, int dstItemId, int dstItemCount, int needGold) =>
        Show(
            listMakeEssence.SelectMany(MaterialOf).Reverse(),
            listMakeEssence.Take(1).Select(static made => new Cost(made.ItemTable!.Index, made.Count)),
            needGold,
            new((short)CombineType.EssenceCompose, dstItemCount, dstItemId, true)
        );

    private static IEnumerable<Cost> MaterialOf(ItemInfo made) => made.ItemTable is not { } essence ? [] : Essences(essence.ItemStar - 1)
        .Where(row => row.TypeValue == essence.TypeValue).Take(1)
        .Select(row => new Cost(row.Index, ItemHelper.GetEssenceMaterialCount((int)essence.TypeValue, essence.ItemStar) * made.Count));

    private static IEnumerable<ItemTable> Essences(int star) =>
        ItemTable.table_.Values.Where(row => row.eSubType == ItemSubType.HeroEvolve && row.ItemStar == star);
}
