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
    private const float CardSize = 84, StarSize = 22, SignSize = 26;

    /// <summary>How high the flame of a candle and the middle of a cushion are, as shares of the thing's size; over a plate things stand
    /// higher and are smaller.</summary>
    private const float Flame = 0.78f, CushionMiddle = 0.1f, CushionOverPlate = 0.28f;

    private const int MostStarsToCraft = 4, LeastStarsToDecompose = 2;

    // Rows of the town's contents.
    private const int SummonShop = 1001, GrandArena = 1038;

    [Ui] private uItemShadowBottomSlot iconSlot_;
    [Ui] private Image wearer_, class_;
    [Ui] private QelText itemName_, itemDesc_, itemGetPlace_, itemUseText_;
    [Ui] private SceneObject objectBtnUse_, objectBtnCompose_, objectBtnDecompose_, costumeBtnObj_, costumeComposeBtn_, itemGetPlaceObj_;
    [Ui] private SceneObject baseinfoObject_, starLine_, sealed_;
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
            OnCounter(
                    Place(Large(Widget(out iconSlot_), 16, 54, wearer: Picture(out wearer_).Hidden())),
                    Column(
                        Space(),
                        Row(
                                Row(
                                        Picture(out class_, size: SignSize).Hidden(),
                                        Row(SummonWidgets.Stars(out stars_, StarSize)).Hug().As(out starLine_),
                                        Picture("mail", SignSize).As(out sealed_).Hidden(),
                                        Row(Picture("bag", 26), Value(out held_).Hug()).Tight().Hug()
                                    )
                                    .Loose()
                                    .On("tooltip")
                                    .Pad(16, 4)
                                    .Hug()
                            )
                            .Center()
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

    /// <summary>A thing that a window is about, on the counter beside the player's satchel.</summary>
    /// <param name="front">What stands before it.</param>
    /// <param name="light">What falls on the counter; nothing for the light of day.</param>
    internal static Box OnCounter(Box thing, Box? front = null, Color? light = null) =>
        WorkScene.Behind(Layers(thing, front).As(out RectMask _), WorkScene.Trade.Outfitter, light: light);

    /// <summary>The thing itself, without the frame of its card, as large as there is room.</summary>
    /// <param name="above">What is free above it.</param>
    /// <param name="foot">How high it stands.</param>
    /// <param name="hasPlate">Whether there is a plate for the stars, where these have no line of their own.</param>
    /// <param name="isCandle">A candle stands on the counter itself and lights what is around it; other things have a cushion.</param>
    /// <param name="wearer">Stands there in place of a costume's card.</param>
    internal static Box Large(Box card, float above, float foot, bool hasPlate = false, bool isCandle = false, Box? wearer = null)
    {
        foreach (var shown in card.Element.GetComponentsInChildren<uItemCard>(includeInactive: true)) shown.LeaveOutFrame(hasPlate);
        float middle = CardSize * (hasPlate ? CushionOverPlate : CushionMiddle), cushion = CardSize * (hasPlate ? 0.88f : 1.06f);
        var room = Place(
                isCandle ? Candlelight() : Lamplight(),
                ShopLooks.Shadow().At(Alignment.LowerCenter, 0, middle - CardSize * 0.18f, cushion * 1.14f, cushion * 0.25f),
                isCandle ? null : ItemOnStand.Disc("violet", cushion, middle),
                isCandle
                    ? null
                    : ShopLooks.Shadow().At(Alignment.LowerCenter, 0, middle - cushion * 0.07f, cushion * 0.66f, cushion * 0.14f),
                card.At(Alignment.LowerCenter, 0, 0, CardSize, CardSize),
                wearer?.At(Alignment.LowerCenter, 0, CardSize * 0.02f, CardSize * 1.06f, CardSize * 1.06f),
                isCandle ? Lit(Place(CraftResult.Shine("glow", CardSize * 0.6f, 0.22f)), Flame) : null
            )
            .Size(CardSize);
        var place = Place(room.At(Alignment.LowerCenter, 0, 0, CardSize, CardSize)).Inside(0, above, 0, foot);
        place.As(out FitsInside fit);
        fit.HoldStanding(room.Element);
        return place;
    }

    /// <summary>Around a point above the foot of the thing.</summary>
    private static Box Lit(Box light, float height) => light.At(Alignment.LowerCenter, 0, CardSize * height, 0, 0);

    private static Box Lamplight() => Lit(Place(CraftResult.Shine("glow", CardSize * 1.9f, 0.42f)), 0.5f);

    /// <summary>Around the flame, and on the counter below it.</summary>
    private static Box Candlelight() =>
        Lit(
            Place(
                CraftResult.Shine("glow", CardSize * 3.6f, 0.42f),
                CraftResult.Shine("glow", CardSize * 1.5f, 0.42f),
                CraftResult.Shine("glow", CardSize, 0.5f).At(Alignment.MiddleCenter, 0, -CardSize * Flame, CardSize * 3.2f, CardSize * 0.7f)
            ),
            Flame
        );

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
        var costume = isParcel ? CostumeRules.SkinOf(itemIndex) : null;
        iconSlot_.SceneObject.SetActive(costume is null);
        wearer_.SceneObject.SetActive(costume is not null);
        class_.SceneObject.SetActive(costume is not null);
        if (costume is not null)
        {
            wearer_.Sprite = PictureKinds.Costume.Of(costume.Index);
            class_.Sprite = CommonSprites.GetCardBattleType(UnitTable.GetData(costume.Unit).eBattleType);
        }
        sealed_.SetActive(Item.instance.GetItem(itemIndex)?.Seal ?? row.Seal);
        held_.text = Utill.GetNumericString(held);
        stars_.ShowCount(uItemCardFunc.StarsOf(row));
        itemName_.SetLevelString(row.ItemName);
        itemDesc_.SetLevelString(row.ItemDesc);
        slider_.SceneObject.SetActive(row.MultiUse && row.eSubType is not (ItemSubType.QuestScroll or ItemSubType.QuestScrollCash));
        slider_.Init(held);
        objectBtnUse_.SetActive(isUsable);
        // A button that can't be used yet still says why.
        Theme.Dress(objectBtnUse_.GetComponent<Button>()!, isUsable && CheckUseItemEnable() ? ButtonTone.Main : ButtonTone.Neutral);
        objectBtnCompose_.SetActive(isCraftable || row is { eSubType: ItemSubType.AwakeStone, TypeValue: 1 });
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

    /// <summary>The highest go into stones.</summary>
    public void OnCompose()
    {
        if (Shown?.eSubType == ItemSubType.AwakeStone || Shown?.ItemStar > MostStarsToCraft) OpenStoneMix();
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
