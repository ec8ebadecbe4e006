using Qel.Helpers;
using Qel.Shared;
using ItemInfo = Qel.Objects.Item.ItemInfo;

/// <summary>What is on offer now.</summary>
public partial class DrawingManager
{
    private readonly Dictionary<TreasureKey, List<int>> treasureGroup_ = [];
    private readonly Dictionary<int, List<TreasureTable>> treasureTables_ = [];
    private readonly List<ItemInfo> mileageRewardInfos_ = [];
    private readonly List<int> mileage_ = [];
    private Dictionary<TreasureType, List<TreasureTable>>? tableList_;

    /// <summary>The banners of each kind of summon.</summary>
    public Dictionary<TreasureKey, List<int>> TreasureGroup => treasureGroup_;

    /// <summary>What the steps of the hero mileage bring.</summary>
    public List<ItemInfo> MileageRewardInfo => mileageRewardInfos_;

    /// <summary>The mileage at which each step is reached.</summary>
    public List<int> MileageList => mileage_;

    public void InitData()
    {
        SetMileagedata();
        tableList_ = TreasureTable
            .table_.Values.GroupBy(static row => row.eTreasureType)
            .ToDictionary(static rows => rows.Key, static rows => rows.ToList());
        ListUpTreasureGroups();
    }

    /// <summary>All chances of a summon share its banners.</summary>
    public void ListUpTreasureGroups()
    {
        treasureGroup_.Clear();
        treasureTables_.Clear();
        var banners = new Dictionary<TreasureType, List<int>>();
        foreach (var row in TreasureTable.table_.Values.Where(IsOnOffer))
        {
            if (!banners.TryGetValue(row.eTreasureType, out var groups)) banners[row.eTreasureType] = groups = [];
            if (!groups.Contains(row.TreasureName)) groups.Add(row.TreasureName);
            treasureGroup_[row.GetTreasureKey()] = groups;
            if (!treasureTables_.TryGetValue(row.TreasureName, out var rows)) treasureTables_[row.TreasureName] = rows = [];
            rows.Add(row);
        }
    }

    private static bool IsOnOffer(TreasureTable row) => row.Index >= 1 && row.eTreasureType != TreasureType.FirstHero
        && TimeHelper.IsLive(row.eLiveCheck, row.SummonSheduleBegin, row.SummonSheduleEnd);

    public List<int>? GetTreasureGroups(TreasureKey treasureKey) => treasureGroup_.GetValueOrDefault(treasureKey);
    public List<TreasureTable>? GetTreasureTables(int treasureName) => treasureTables_.GetValueOrDefault(treasureName);

    public List<TreasureTable>? GetDataList(TreasureType treasureType)
    {
        if (tableList_ is null) InitData();
        return tableList_!.GetValueOrDefault(treasureType);
    }

    private void SetMileagedata()
    {
        mileageRewardInfos_.Clear();
        foreach (var row in SummonRules.MileageRewards)
            mileageRewardInfos_.Add(new(ItemTable.GetData(row.RewardIndex01), row.RewardINum01));
        mileage_.Clear();
        mileage_.AddRange(SummonRules.MileageSteps);
    }

    public int GetRewardMaxCount() => mileageRewardInfos_.Count;
    public int GetTotalNeedMileage() => mileage_.FindLast(static step => step >= 1);
}
