using System.Numerics;
using Host;
using Qel.Helpers;
using Qel.Logics;
using Qel.Shared;
using static Kit;
using Item = Qel.Logics.Item;
using User = Qel.Logics.User;

/// <summary>A stack: what it is, where more of it is found, and what can be done with it.</summary>
[Template("uis/kor/lobby/genericitemdetailinfo")]
public partial class uGenericItemDetailInfo : Component, ILook
{
    private const int Places = 3;
    private const float CardSize = 84, RaysSize = 460, LightShare = 0.72f, StarSize = 30;
    private const int MostStarsToCraft = 4, LeastStarsToDecompose = 2;

    private static readonly Color dusk = new(0.6f, 0.52f, 0.66f);

    // Rows of the town's contents.
    private const int SummonShop = 1001, GrandArena = 1038;

    [Ui] private uItemShadowBottomSlot iconSlot_;
    [Ui] private QelText itemName_, itemDesc_, itemGetPlace_, itemUseText_;
    [Ui] private SceneObject objectBtnUse_, objectBtnCompose_, objectBtnDecompose_, costumeBtnObj_, costumeComposeBtn_, itemGetPlaceObj_;
    [Ui] private SceneObject baseinfoObject_, starLine_;
    [Ui] private SceneObject[] slotObject_;
    [Ui] private QelText[] slotText_;
    [Ui] private AmountPicker slider_;
    [Ui] private List<Image> stars_;
    [Ui] private QelText held_;

    private int itemID = -1;
    private bool isOpen_;
    private List<TownContentsTable> slotcontents_ = [];

    private ItemTable? Shown => itemID > 0 ? ItemTable.table_.FindData(itemID) : null;

    Box ILook.Look()
    {
        slotText_ = new QelText[Places];
        return Panel(
            Heading(out itemName_).Center(),
            Divider(),
            Paragraph(out itemDesc_).Aligned(Alignment.UpperCenter).As(out baseinfoObject_),
            Column(
                Several(
                    out slotObject_,
                    Places,
                    (out place, i) => Button(null, out slotText_[i], "places").OnClick(OnQuickBtnClick, i).As(out place)
                )
            ),
            Lit(
                    Large(Widget(out iconSlot_), 30),
                    Column(
                            Row(SummonWidgets.Stars(out stars_, StarSize)).Center().As(out starLine_),
                            Space(),
                            Row(Row(Picture("bag", 26), Value(out held_)).On("pill").Pad(16, 4).Hug()).Center()
                        )
                        .Pad(0, 8)
                )
                .Grow(),
            Row(Column(Note("places"), Label(out itemGetPlace_)).Flush().Left().Grow(), IconButton("search", OnClick_Open))
                .As(out itemGetPlaceObj_),
            Widget(out slider_),
            Row(
                Button(OnDecompose, Texts.TakeApart).Neutral().Grow().As(out objectBtnDecompose_),
                Button(OnCompose, Texts.Compose).Grow().As(out objectBtnCompose_),
                Button(OnUseItem, out itemUseText_).Main().Grow().As(out objectBtnUse_)
            ),
            Column(
                    Row(
                        Button(OnCostumeDecompose, Texts.TakeApart).Neutral().Grow(),
                        Button(OnCostumeCompose, Texts.Compose).Grow().As(out costumeComposeBtn_)
                    ),
                    Row(Button(OnCostumeUse, "OnUseItem").Main().Grow())
                )
                .As(out costumeBtnObj_));
    }

    /// <summary>Light behind a thing that a window is about.</summary>
    /// <param name="front">What stands before it.</param>
    /// <param name="reach">Of its rays, which end before the corners of a small ground.</param>
    internal static Box Lit(Box thing, Box? front = null, float reach = RaysSize) =>
        Layers(Place(ShopLooks.Rays(reach, 0.4f), Light(reach * LightShare), thing), front).On("well").Tint(dusk).As(out RectMask _);

    private static Box Light(float size)
    {
        var light = new Box("light").As(out Image glow);
        (glow.Sprite, glow.Additive, glow.RaycastTarget) = ("particle/glow", 1, false);
        glow.Color = Theme.Gold with { A = 0.6f };
        return light.At(Alignment.MiddleCenter, 0, 0, size, size);
    }

    /// <summary>The thing itself, without the frame of its card, as large as there is room.</summary>
    /// <param name="free">Above and below it.</param>
    /// <param name="hasStars">On the card, where they have no line of their own.</param>
    internal static Box Large(Box card, float free, bool hasStars = false)
    {
        foreach (var part in card.Element.GetComponentsInChildren<Graphic>(includeInactive: true))
        {
            string name = part.SceneObject.Name;
            if (name is "frameBg_" or "imgTierFrame_") part.Color = Color.Clear;
            else if (name is "imgTierBg_") part.SceneObject.SetActive(false);
            else if (name is "starGround_" && !hasStars) part.Transform.Parent!.LocalScale = default;
        }
        var room = Place(card.At(Alignment.MiddleCenter, 0, 0, CardSize, CardSize)).Inside(0, free, 0, free);
        room.As(out FitsInside fit);
        fit.Hold(card.Element);
        return room;
    }

    public void Init(int itemIndex)
    {
        itemID = itemIndex;
        var row = ItemTable.GetData(itemIndex);
        int held = Item.instance.GetItem(itemIndex)?.Count ?? 0;
        // Nothing takes sweep tickets any more, though some players may still have one.
        bool isParcel = row.eSubType == ItemSubType.UseHeroSkin,
            isUsable = row.eItemType == ItemType.Consume && !isParcel && row.eSubType != ItemSubType.DungeonSkip;
        bool isCraftable = row.eSubType is ItemSubType.HeroEvolve or ItemSubType.HeroMaterials;
        iconSlot_.InitItem(itemIndex);
        held_.text = Utill.GetNumericString(held);
        // One star is what every thing has.
        stars_.ShowCount(row.ItemStar > 1 && !isParcel && row.eItemType != ItemType.Skin ? row.ItemStar : 0);
        itemName_.SetLevelString(row.ItemName);
        itemDesc_.SetLevelString(row.ItemDesc);
        slider_.SceneObject.SetActive(row.MultiUse && row.eSubType is not (ItemSubType.QuestScroll or ItemSubType.QuestScrollCash));
        slider_.Init(held);
        objectBtnUse_.SetActive(isUsable);
        // A button that can't be used yet still says why.
        Theme.Dress(objectBtnUse_.GetComponent<Button>()!, isUsable && CheckUseItemEnable() ? ButtonTone.Main : ButtonTone.Neutral);
        objectBtnCompose_.SetActive(
            isCraftable && row.ItemStar <= MostStarsToCraft || row is { eSubType: ItemSubType.AwakeStone, TypeValue: 1 }
        );
        objectBtnDecompose_.SetActive(isCraftable);
        costumeBtnObj_.SetActive(isParcel);
        costumeComposeBtn_.SetActive(CostumeRules.StarsOf(itemIndex) <= CostumeRules.MostStarsToCompose);
        SetSlotInfo(row);
    }

    public bool CheckUseItemEnable() => Shown is { } row && row.eSubType switch
    {
        ItemSubType.QuestScroll or ItemSubType.QuestScrollCash => PubMission.RequestMissions(true, false),
        ItemSubType.LegendSummon or ItemSubType.AncientAlchemy or ItemSubType.AncientAccessories or ItemSubType.Add_SelectHeroSummon =>
            ContentHelper.IsOpenContents(SummonShop, false),
        ItemSubType.HiddenPotion => ContentHelper.IsOpenContents(GrandArena, false),
        ItemSubType.UserLevelBox => User.instance.Level >= row.ItemLevel,
        _ => true,
    };

    /// <summary>False if the item is found nowhere.</summary>
    public bool SetSlotInfo(ItemTable itemTable)
    {
        slotcontents_ = ItemWays.Of(itemTable);
        var names = slotcontents_.ConvertAll(static place => place.ContentsName.zorLevelString());
        foreach (var (label, name) in slotText_.Zip(names)) label.text = name;
        itemGetPlace_.text = string.Join(", ", names);
        itemGetPlaceObj_.SetActive(names.Count > 0);
        ShowPlaces(false);
        return names.Count > 0;
    }

    public void OnClick_Open() => ShowPlaces(!isOpen_);

    public void OnQuickBtnClick(int iIndex) => ItemWays.Go(slotcontents_[iIndex], ItemTable.GetData(itemID));

    public void OnCompose()
    {
        if (Shown?.eSubType == ItemSubType.AwakeStone) OpenStoneMix();
        else OpenCraft(compose: true);
    }

    public void OnDecompose()
    {
        if (Shown?.ItemStar >= LeastStarsToDecompose) OpenCraft(compose: false);
        else Dialog.Note(Texts.NothingSmaller);
    }

    private void ShowPlaces(bool isOpen)
    {
        isOpen_ = isOpen;
        baseinfoObject_.SetActive(!isOpen);
        // The picture has little room then.
        starLine_.SetActive(!isOpen);
        for (int i = 0; i < Places; i++) slotObject_[i].SetActive(isOpen && i < slotcontents_.Count);
    }

    private void OpenStoneMix() => UIManager.OpenUI(eUIType.lobby_InventoryTranscend, Shown?.eSubType);

    private void OpenCraft(bool compose)
    {
        if (ItemHelper.IsCrystalMaterialItem(itemID)) ItemWays.OpenCrystalCraft(compose);
        else ItemWays.OpenEssenceCraft(compose, itemID);
    }
}
