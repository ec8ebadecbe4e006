using Host;
using Qel.Shared;
using EquipItem = Qel.Objects.EquipItem;
using Item = Qel.Objects.Item;
using Hero = Qel.Objects.Hero;
using static Kit;

/// <summary>One received thing: a small card for items, a large one for heroes.</summary>
[Template("uis/kor/common/rewardpopupslot")]
public partial class uRewardPopupSlot : QelUIScenelet, ILook
{
    public const float Width = 150;

    private const int GivenSapphires = 9965, CardText = 4232;

    [Ui] private Transform iconTrans_;
    [Ui] private Transform heroIconTrans_;
    [Ui] private QelText itemName_;
    [Ui] private QelText heroName_;

    private uItemCard? icon_, heroIcon_;

    public Transform Trans => iconTrans_;
    public Transform HeroIconTrans => heroIconTrans_;

    public void SetSlot()
    {
        if (icon_ == null) icon_ = uItemCard.CreateUI(iconTrans_, uItemCard.Size.Small);
        if (heroIcon_ == null) heroIcon_ = uItemCard.CreateUI(heroIconTrans_, uItemCard.Size.Medium);
        icon_!.SceneObject.SetActive(false);
        heroIcon_!.SceneObject.SetActive(false);
    }

    public void Init(Item.ItemTypeInfo item, Action? callback)
    {
        SetSlot();
        var row = ItemTable.table_.FindData((int)item.data);
        if (item.Type == Item.ItemType.EquipItem) ShowEquip(Qel.Logics.Item.instance.GetEquipItem(item.data), row);
        else if (item.Type == Item.ItemType.Item)
        {
            if (row is null)
            {
                QelDebug.LogError($"Cannot find ItemTable data (index: {item.data})");
                ShowNothing();
                return;
            }
            if (IsReforgeMaterial(row)) ShowEquip(Qel.Logics.Item.instance.GetEquipItem(item.data), row);
            else ShowItem(row, item.count);
        }
        callback?.Invoke();
    }

    public void Init(long heroId, Action? callback)
    {
        SetSlot();
        if (Qel.Logics.Hero.instance.GetHero(heroId) is { } hero)
        {
            ShowHero(heroIcon_!, hero);
            (itemName_.text, heroName_.text) = ("", hero.GetName());
            heroIcon_!.SetName(hero);
            heroIcon_.SetNickName(hero);
        }
        else ShowNothing();
        callback?.Invoke();
    }

    public void InitSpirit(long spiritId)
    {
        SetSlot();
        if (Qel.Logics.Spirit.instance.GetSpirit(spiritId) is { } spirit)
        {
            ShowSmall(spirit.UnitTable.Name.zorLevelString());
            uItemCardFunc.InitSpirit(icon_!, spirit);
        }
        else ShowNothing();
    }

    public void Init(string folder, string icon, string name)
    {
        SetSlot();
        ShowSmall(name);
        icon_!.SetItemReset();
        icon_.SetItemIcon(folder, icon);
        icon_.SetItemCount("");
    }

    public void Init(ItemTable item)
    {
        SetSlot();
        ShowSmall(item.ItemName.zorLevelString());
        icon_!.SetItemReset();
        icon_.SetItemIcon(item);
        icon_.SetItemCount("");
        icon_.SetItemTier(item);
        icon_.SetFreeTag(item.Index == GivenSapphires);
    }

    private void ShowItem(ItemTable item, int count)
    {
        string name = item.ItemName.zorLevelString();
        ShowSmall(item.eSubType == ItemSubType.SpiritCard ? string.Format(CardText.zorSystemString(), name) : name);
        uItemCardFunc.InitItem(icon_!, item.Index, count);
    }

    /// <summary>The player's own piece, or the plain one where there is none.</summary>
    private void ShowEquip(EquipItem? equip, ItemTable? item)
    {
        if (equip is null && item is null)
        {
            ShowNothing();
            return;
        }
        item = equip is null ? item! : ItemTable.GetData(equip.ItemIndex);
        ShowSmall(item.ItemName.zorLevelString());
        if (equip is null) uItemCardFunc.InitEquipItem(icon_!, item, false);
        else uItemCardFunc.InitEquipItem(icon_!, equip);
    }

    private static void ShowHero(uItemCard card, Hero hero)
    {
        card.SceneObject.SetActive(true);
        UnitTooltips.Fill(card, hero);
        card.SetTranscendStars(0);
        card.SetSeal(hero.Seal);
    }

    private void ShowSmall(string name)
    {
        icon_!.SceneObject.SetActive(true);
        (itemName_.text, heroName_.text) = (name, "");
    }

    /// <summary>No picture will come, and nobody is to wait for one.</summary>
    private void ShowNothing()
    {
        itemName_.text = heroName_.text = "";
        QelNotify.Lobby.SetCompleteIconEvent.TempInstance.BroadCast();
    }

    private static bool IsReforgeMaterial(ItemTable item) => item.eItemType == ItemType.Equipment && item.SubType is >= 1202 and <= 1207;

    protected override void OnDestroyed() => (icon_, heroIcon_) = (null, null);

    Box ILook.Look() => Place(
        Place(out iconTrans_).At(Alignment.MiddleCenter, 0, 26, 138, 138),
        Place(out heroIconTrans_).At(Alignment.MiddleCenter, 0, 0, 146, 196),
        Label(out itemName_).Edged().Aligned(Alignment.UpperCenter).At(Alignment.MiddleCenter, 0, -68, 130, 44),
        // The card itself names its hero.
        Label(out heroName_).Edged().Center().Tint(Theme.Gold).At(Alignment.LowerCenter, 0, 2, 142, 30).Hidden()).Width(Width).Height(232);
}
