using Host;
using Qel.Helpers;
using Qel.Shared;
using static Kit;

/// <summary>How much the player has of what a shop takes.</summary>
public class uContentsShop_WealthInfo : QelUIScenelet, ILook
{
    [Ui] private Image icon_;
    [Ui] private QelText itemCount_;

    private int itemIndex_;

    Box ILook.Look() =>
        Row(Picture(out icon_, size: 28), Value(out itemCount_)).On("pill").Padded(4).Tight().Center().Width(130).OnClick(OnClickTooltip);

    public void Init(int itemIndex)
    {
        this.ShowItem(itemIndex_ = itemIndex, icon_);
        Listen<QelNotify.UserInforefresh>(OnBalance);
        Listen<Qel.Events.Item.ItemEvent>(OnItemEvent);
        Count();
    }

    public void OnClickTooltip() => ItemHelper.OnItemTooltip(itemIndex_, false);

    protected override void OnDisabled() => ListenNoMore();

    private void OnBalance(QelNotify.UserInforefresh _) => Count();
    private void OnItemEvent(Qel.Events.Item.ItemEvent _) => Count();
    private void Count() => itemCount_.text = Utill.GetNumericString(ItemRow.Owned(itemIndex_));
}

/// <summary>Stands in place of the goods while a shop has none.</summary>
public class uContentsShop_Preparing : Component, ILook
{
    private const int PreparingText = 1050076, MembersOnlyText = 50_041_000;

    [Ui] private QelText title_;

    Box ILook.Look() =>
        Column(Space(), ShopLooks.Shining(out _, 180, "shop").Width(200).Height(200), Heading(out title_), Space()).Loose().Center();

    public void Init(ShopType type) => title_.SetSystemString(IsForMembers(type) ? MembersOnlyText : PreparingText, type switch
    {
        ShopType.PVPShop => 40007.zorLevelString(),
        ShopType.HeroShop => 40009.zorLevelString(),
        ShopType.GuildShop => 40008.zorLevelString(),
        ShopType.FriendShop => 40023.zorLevelString(),
        ShopType.DeathMatchShop => 40019.zorLevelString(),
        ShopType.GrandArenaShop => 40113.zorLevelString(),
        _ => Qel.Logics.ContentsShop.GetShopName(type),
    });

    private static bool IsForMembers(ShopType type) =>
        type == ShopType.GuildShop && !Qel.Logics.ContentsShop.instance.GetShopOpenInfo(type);
}
