using Qel.Helpers;
using Qel.Scene;
using Qel.Shared;
using Qel.View.Action;
using QelNotify.Lobby;
using Item = Qel.Logics.Item;

// Where the use of a stack leads.
public partial class uGenericItemDetailInfo
{
    private const int UnpackQuestion = 20000041, CostumeHeldText = 20000042, NoWearerText = 60060021;

    public void OnUseItem()
    {
        if (Shown is not { } row) return;
        int amount = row.MultiUse ? slider_.Amount : 1;
        switch (row.eSubType)
        {
            case ItemSubType.SelectTicket_Hero or ItemSubType.SelectTicket_Item or ItemSubType.SelectTicket_Costume:
                var param = SelectTicket.Param.Pop();
                (param.itemtable, param.count) = (row, amount);
                SceneManager.instance!.ChangeView(eMainViewType.SelectTicketView, param);
                break;
            case ItemSubType.HiddenPotion: ContentHelper.OnGrandArena(); break;
            case ItemSubType.AncientAlchemy: Summon(TreasureType.LegendEquip); break;
            case ItemSubType.LegendSummon: Summon(TreasureType.LegendHero); break;
            case ItemSubType.Add_SelectHeroSummon: Summon(TreasureType.SelectHero); break;
            case ItemSubType.AncientAccessories: Summon(TreasureType.LegendAccessories); break;
            case ItemSubType.MythicHero: Summon(TreasureType.MythicHero); break;
            case ItemSubType.Nickname_Change: NameQuill.AskForName(); break;
            default: ItemHelper.UseConsumeItem(row, amount, null); break;
        }
    }

    public void OnCostumeCompose() => ItemWays.OpenCostumeCraft(compose: true);
    public void OnCostumeDecompose() => ItemWays.OpenCostumeCraft(compose: false);

    public void OnCostumeUse()
    {
        if (Shown is not { eSubType: ItemSubType.UseHeroSkin } parcel) return;
        uPopupCommon.OpenUI<uCostume_Consume>(
            PopupType.ContentsTitleConfirm,
            Texts.Notice,
            about => about.Init(parcel.Index, UnpackQuestion),
            yes =>
            {
                if (yes)
                    Unpack(parcel);
            }
        );
    }

    private static void Summon(TreasureType type)
    {
        if (type != TreasureType.MythicHero && !ContentHelper.IsOpenContents(SummonShop, true)) return;
        if (type == TreasureType.LegendEquip) DrawingManager.instance!.IntializeSelectedBanner(TreasureType.None);
        DrawingManager.instance!.SelectDrawingType(type);
        ContentHelper.OnGachaShop();
    }

    private static void Unpack(ItemTable parcel)
    {
        if (Item.instance.IsExistGainSkinItemList(parcel.Index)) Dialog.Tell(CostumeHeldText);
        else if (CostumeRules.SkinOf(parcel.Index) is not { } skin) QelDebug.LogError($"ItemTable is null! [ index : {parcel.TypeValue} ]");
        else if (Qel.Logics.Hero.instance.HeroList.FirstOrDefault(hero => Suits(skin, hero)) is { } wearer)
            ItemHelper.UseCostumeItemReward(parcel, 1, () => ShowOnHero(wearer.HeroId, parcel.TypeValue, skin.Index));
        else
        {
            QelDebug.Log($"not found hero! [ unit : {skin.Unit} ]");
            Dialog.Tell(string.Format(NoWearerText.zorSystemString(), UnitTable.GetData(skin.Unit).Name.zorLevelString()));
        }
    }

    private static bool Suits(UnitSkinTable skin, Qel.Objects.Hero hero) =>
        hero.HeroUnit == skin.Unit || UnitTable.GetData(hero.HeroUnit) is { eSubType: not SubType.Awake } unit && unit.Group == skin.Unit;

    private static void ShowOnHero(long heroId, int costume, int skin) => UIManager.OpenUI(eUIType.lobby_Costume_WhiteInOut, (object)(() =>
        SceneManager.instance!.ChangeView(eMainViewType.HeroInfoView, new HeroInfo.HeroInfoProperty(heroId, () =>
        {
            (SelectHeroInfosCostumeTab.TempInstance.itemIndex, SelectHeroInfosCostumeTab.TempInstance.skinIndex) = (costume, skin);
            SelectHeroInfosCostumeTab.TempInstance.BroadCast();
        }))));
}
