using Host;
using Qel;
using Qel.Events.Item;
using Qel.Scene;
using Qel.Shared;
using QelNotify.Lobby;
using static Kit;

/// <summary>Costumes and sets of them for sale, with the chosen one on its hero.</summary>
[Template("uis/kor/lobby/costume_shop"), Window(eUIType.lobby_CostumeShop, UILoadInfo.ParamFlag.main)]
public class uCostumeShop : UIBase, ILook
{
    private const int TitleText = 20000, HelpPage = 8100, Korean = 0;
    private const float StageHeight = 510;
    private const int EvolvedLook = 1, RankedLook = 2;
    private const string Frame = "chosen";

    [Ui] private uCostumeShop_CategoryList uiCategoryList_;
    [Ui] private uCostumeShop_ConceptList uiConceptList_;
    [Ui] private uCostumeShop_PackageList uiPackageList_;
    [Ui] private uCostumeShop_CostumeList uiCostumeList_;
    [Ui] private HeroModelView model_;
    [Ui] private Image home_;
    [Ui] private SceneObject objRecommand_, objSubscription_;
    [Ui] private QelText textRecommand_;
    [Ui] private SceneObject[] listBtnSelectCostume_;
    [Ui] private SceneObject costume_;

    private bool isPackage_ = true;
    private CashShopTable? product_;
    private int currentConcept_, currentUnit_ = -1;
    private ZORGlint? effectHeroShowBg_, effectHeroShowBody_;

    private uCostumeShop_ProductList Strip => isPackage_ ? uiPackageList_ : uiCostumeList_;

    Box ILook.Look() => Page(Row(
        Column(
                HeroDais.Stage(out model_, out home_, StageHeight)
                    .Grow()
                    .Over(
                        Place(Label(out textRecommand_).Center().Tint(Theme.Brown).Inside(36, 6, 36, 3))
                            .On("ribbon")
                            .Width(230)
                            .Height(46)
                            .As(out objRecommand_)
                            .Hidden(),
                        Alignment.LowerCenter,
                        inset: 4
                    ),
                Row(
                        [
                            .. Several(
                                out listBtnSelectCostume_,
                                3,
                                (out look, i) => Chosen(Button(null, $"look{i}").OnClick(OnToggleSkin, i).Neutral().Grow().As(out look))
                            ),
                            Chosen(Button(OnCostume).Neutral().Grow().As(out costume_)),
                        ]
                    )
                    .Tight(),
                ShopLooks.Link(OnSubscription).As(out objSubscription_)
            )
            .Width(460, 886),
        Column(
            Widget(out uiCategoryList_),
            Widget(out uiConceptList_),
            Layers(Widget(out uiPackageList_), Widget(out uiCostumeList_)).Grow()
        ).Width(712)).Loose());

    /// <summary>What is shown stands in a golden frame, as everywhere in the shop.</summary>
    private static Box Chosen(Box button) =>
        button.Over(new Box(Frame) { FillsWidth = true, FillsHeight = true }.On("selected").Hidden(), inset: -3);

    public void Init() => SetSubscription();
    public void OnClose() => SceneManager.instance!.ChangePriviousView(null);
    public void OnSubscription() => Qel.Consts.CashShopConst.OpenHelp();
    public void SetSubscription() => objSubscription_.SetActive(isPackage_ && DesignConfig.GlobalDataConfig.Language == Korean);
    public override void SetBaseUI() => uContentTopFrame.SetContent(TitleText, SortingOrder, OnClose, HelpPage);

    public override void OnShowUI()
    {
        Listen<CostumeShop>(OnCostumeShopEvent);
        Listen<ItemEvent>(OnItemEvent);
        Listen<PurchaseCashShopItem>(OnPurchase);
        base.OnShowUI();
        uUserBaseInfo.Change(uUserBaseInfo.Usual);
        uiCategoryList_.Init();
    }

    public override void OnHideUI()
    {
        ListenNoMore();
        GlintManager.ClearGlint(ref effectHeroShowBg_);
        GlintManager.ClearGlint(ref effectHeroShowBody_);
        base.OnHideUI();
    }

    /// <summary>Shows one of the hero's own looks in place of a costume.</summary>
    public void OnToggleSkin(int look)
    {
        if (UnitTable.table_.FindData(currentUnit_) is not { } unit) return;
        Strip.ShownSkin = 0;
        Strip.SelectSlot(-1);
        LightLook(look);
        home_.ShowFittingRoom();
        SetHeroModel(unit, CostumeRules.LookOf(unit, look == RankedLook ? unit.RankSkin : look == EvolvedLook ? unit.EvolveSkin : 0));
        SetRecommandMark(-1);
    }

    /// <summary>Back into the costume that was looked at last.</summary>
    public void OnCostume()
    {
        if (product_ is not null) Select(product_);
    }

    public void RefreshCostumeSlots()
    {
        uiPackageList_.SceneObject.SetActive(isPackage_);
        uiCostumeList_.SceneObject.SetActive(!isPackage_);
        Strip.Init(currentConcept_);
    }

    private void OnItemEvent(ItemEvent message)
    {
        if (message.ItemEventType == ItemEventType.AddItem) Strip.Refresh();
    }

    private void OnCostumeShopEvent(CostumeShop message)
    {
        int value = message.value;
        switch (message.eventType)
        {
            case CostumeShop.EventType.CategoryToggleClick:
                isPackage_ = value == 0;
                uiConceptList_.Init(isPackage_);
                SetSubscription();
                break;
            case CostumeShop.EventType.ConceptToggleClick:
                currentConcept_ = value;
                RefreshCostumeSlots();
                break;
            case CostumeShop.EventType.PackageSlotClick or CostumeShop.EventType.CostumeSlotClick:
                Select(CashShopTable.GetData(value));
                break;
            case CostumeShop.EventType.WearerClick: Wear(UnitSkinTable.GetData(value)); break;
            case CostumeShop.EventType.PurchaseProduct: CashPurchase.Buy(CashShopTable.GetData(value)); break;
        }
    }

    private void Select(CashShopTable product)
    {
        product_ = product;
        Strip.SelectSlot(product.Index);
        if (uCostumeShop_CostumeSlot.SkinsOf(product) is not [var skin, ..])
        {
            QelDebug.LogError($"The product is not contain a skin item (index : {product.Index})");
            return;
        }
        Wear(skin);
        SetRecommandMark(product.RecommandValue);
    }

    /// <summary>Shows one of those whom the chosen product dresses.</summary>
    private void Wear(UnitSkinTable skin)
    {
        LightLook(-1);
        Strip.ShownSkin = skin.Index;
        Strip.Refresh();
        var unit = UnitTable.GetData(currentUnit_ = skin.Unit);
        home_.ShowFittingRoom();
        listBtnSelectCostume_[EvolvedLook].SetActive(unit.EvolveSkin > 0);
        listBtnSelectCostume_[RankedLook].SetActive(unit.RankSkin > 0);
        SetHeroModel(unit, skin.Index);
    }

    /// <param name="shown">One of the hero's own looks, or -1 for the costume.</param>
    private void LightLook(int shown)
    {
        foreach (var (look, button) in listBtnSelectCostume_.Index()) Light(button, look == shown);
        Light(costume_, shown < 0);

        static void Light(SceneObject button, bool isLit)
        {
            button.Transform.Find("over/" + Frame)!.SceneObject.SetActive(isLit);
            button.GetComponentInChildren<Text>(includeInactive: true)!.Color = isLit ? Theme.Gold : Theme.Cream;
        }
    }

    private void SetHeroModel(UnitTable unit, int skin) => model_.Show(unit, skin, () =>
    {
        ShowUIEffect(GlintManager.eEffectTag.CostumeShopHeroShowBg, model_.Transform, ref effectHeroShowBg_, 5);
        ShowUIEffect(GlintManager.eEffectTag.CostumeShopHeroShowBody, model_.Transform, ref effectHeroShowBody_, 5);
    }, HeroGrowthManager.EnterType.Wardrobe);

    private void SetRecommandMark(int text)
    {
        objRecommand_.SetActive(text >= 0);
        textRecommand_.text = text >= 0 ? text.zorLevelString() : "";
    }

    private void OnPurchase(PurchaseCashShopItem _) => Strip.Refresh();
}
