public partial class uContentsShop_Item : ISample
{
    void ISample.Fill() => Init(
        this is uContentsShop_CostumeSlot
            ? ContentsShopTable.table_.Values.First(static row => Qel.Shared.CostumeRules.SkinOf(row.ItemIndex) is not null).Index
            : 101
    );
}
