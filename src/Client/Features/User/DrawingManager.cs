using Qel;
using Qel.Helpers;
using Qel.Scene;
using Qel.Shared;
using QelMessenger;
using QelNotify;
using QelNotify.Login;
using ItemInfo = Qel.Objects.Item.ItemInfo;

/// <summary>What the client knows of summons between the screens: what is on offer, what was chosen, what is still free.</summary>
public partial class DrawingManager : QelSingleton<DrawingManager>
{
    private const int UsualBanner = 0, SpecialBanner = 1;

    private TreasureKey selectedTreasureKey_ = TreasureKey.GetTreaseureKey(TreasureType.None);

    public TreasureKey SelectedTreasureKey => selectedTreasureKey_;
    public TreasureType SelectedTreasureType => selectedTreasureKey_.TreasureType;
    public int SelectedBanner { get; private set; }

    /// <summary>After the results the shop opens where the player came from.</summary>
    public bool IsUsePrevGacha { get; private set; }

    /// <summary>The summon row that a banner of the town has asked for; -1 for none.</summary>
    public int townSelectTreasureIndex_ = -1;
    public int TownSelectTreasureIndex => townSelectTreasureIndex_;

    protected override void OnCreated()
    {
        base.OnCreated();
        Drawing_TreasureResp.Regist(OnTreasureResp);
        GachaNotify.Regist(OnGachaNotify);
        EndTablePatch.Regist(OnEndTablePatch);
    }

    protected override void OnStart()
    {
        var time = TimeControlManager.instance;
        if (time != null) time.AddUpdateList(DrawingTimeUpdate);
    }

    protected override void OnDestroyed()
    {
        Drawing_TreasureResp.UnRegist(OnTreasureResp);
        GachaNotify.UnRegist(OnGachaNotify);
        EndTablePatch.UnRegist(OnEndTablePatch);
        base.OnDestroyed();
    }

    public void SelectDrawingType(TreasureType treasureType) => selectedTreasureKey_.Refresh(treasureType);
    public void SelectTreasureKey(TreasureKey treasureKey) => selectedTreasureKey_ = treasureKey;
    public void SetUsePrevGachaMode(bool isUse) => IsUsePrevGacha = isUse;
    public void SetSelectTownBannerTreasureIndex(int index) => townSelectTreasureIndex_ = index;

    public void InitalizeSelectedBanner(int banner) => SelectedBanner = banner;

    public void IntializeSelectedBanner(TreasureType treasureType) => SelectedBanner = treasureType
        is TreasureType.ProbUpHero or TreasureType.ProbUpSealHero or TreasureType.ProbUpEquip or TreasureType.ProbUpSealEquip
        or TreasureType.ProbUpAccessories or TreasureType.ProbUpSealAccessories ? SpecialBanner : UsualBanner;

    public void IntializeSelectedBanner(TreasureKey treasureKey) =>
        SelectedBanner = treasureKey.ProbabilityValue == ProbabilityValue.Default ? UsualBanner : SpecialBanner;

    public static eGachaItemType IsGachaTypeFromSelectedTreasureType()
    {
        var summons = instance;
        return summons == null ? eGachaItemType.None : summons.SelectedTreasureType switch
        {
            TreasureType.Hero or TreasureType.SealHero or TreasureType.FirstHero or TreasureType.ProbUpHero or TreasureType.ProbUpSealHero
                or TreasureType.LegendHero or TreasureType.SelectHero or TreasureType.MythicHero => eGachaItemType.Hero,
            TreasureType.Equip or TreasureType.SealEquip or TreasureType.ProbUpEquip or TreasureType.ProbUpSealEquip
                or TreasureType.LegendEquip => eGachaItemType.Equip,
            >= TreasureType.Accessories and <= TreasureType.ProbUpSealAccessories => eGachaItemType.Accessories,
            _ => eGachaItemType.None,
        };
    }

    /// <summary>Whether the server lets this be summoned.</summary>
    public static bool CheckGachaState(TreasureType treasureType) =>
        Qel.Logics.User.instance.ContentsStatus is not { } status
        || treasureType switch
        {
            TreasureType.Hero or TreasureType.ProbUpHero => status.TreasureHero,
            TreasureType.SealHero or TreasureType.ProbUpSealHero => status.TreasureSealHero,
            TreasureType.Equip or TreasureType.ProbUpEquip => status.TreasureEquip,
            TreasureType.SealEquip or TreasureType.ProbUpSealEquip => status.TreasureSealEquip,
            TreasureType.LegendHero => status.TreasureLegendHero,
            TreasureType.LegendEquip => status.TreasureLegendEquip,
            TreasureType.LegendAccessories => status.TreasureLegendAccessories,
            TreasureType.MythicHero => status.TreasureMythicHero,
            _ => true,
        };

    /// <summary>In the first second of a scene that shows summons.</summary>
    private void DrawingTimeUpdate()
    {
        var scenes = SceneManager.instance;
        if (tableList_ is null && scenes != null && scenes.current is not (eScene.None or eScene.start or eScene.intro or eScene.login))
            InitData();
    }

    // The next player may have other rows, and has other counts.
    private void OnEndTablePatch(IMessenger message)
    {
        tableList_ = null;
        treasureList_ = null;
    }

    private void OnGachaNotify(IMessenger message)
    {
        if (message is not GachaNotify notice) return;
        if (notice.Notify == GachaNotify.eNotify.SelectBanner)
            SelectedBanner = notice.Banner;
        else if (notice.Notify == GachaNotify.eNotify.SelectMenu && notice.TreasureType != SelectedTreasureType)
            SelectedBanner = UsualBanner;
    }

    /// <summary>The results have been shown, so the player has them now and has paid.</summary>
    private static void OnTreasureResp(IMessenger message)
    {
        if (message is not Drawing_TreasureResp { Notify: Drawing_TreasureResp.eNotify.PostProcess } notice) return;
        if (notice.UnlimitResp is { } choice) Qel.Logics.Hero.instance.SetSelectHeroRewardList(choice.HeroLists);
        else if (notice.Resp is { } result)
        {
            ItemHelper.ProcessRewards(result.Rewards, true);
            int price = TreasureTable.GetData(notice.TableIndex).CostType;
            if (Qel.Logics.User.GetResourceType(price) == eResrouceType.None) Qel.Logics.Item.instance.RemoveItem(price, result.Cost);
            else Pay(price, result.Cost);
            if (result.Cost2 > 0) Pay(result.CostType2, result.Cost2);
        }
        Drawing_RefreshSlot.TempInstance.tableID = notice.TableIndex;
        Drawing_RefreshSlot.TempInstance.BroadCast();

        static void Pay(int item, int cost) => Qel.Logics.User.instance.ChangeResource(item, -(long)cost);
    }
}
