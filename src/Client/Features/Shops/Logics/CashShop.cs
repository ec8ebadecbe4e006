using Host;
using Qel.Shared;

namespace Qel.Logics;

[Pending("the cash shop")]
public partial class CashShop : BaseLogic<CashShop>
{
    /// <summary>A purchase is being checked.</summary>
    public static bool IsDoubleCheck;

    [Pending("the cash shop")]
    public void DeleteUnShowAfterHourPackagePopupKey() => Pending.Note();

    [Pending("the cash shop")]
    public void InitCashShopMenuList() => Pending.Note();

    [Pending("cash shop")]
    public void CheckConditionDungeon(int dungeonIndex) => Pending.Note();

    [Pending("the cash shop")]
    public void InitPackageAdminTable() => Pending.Note();

    [Pending("the cash shop")]
    public void InitCashShopTable() => Pending.Note();

    [Pending("the cash shop")]
    public void ResponseCashShopPackageReward(CashShopPackageRewardResp resp, Action? callback)
    {
        Pending.Note();
        callback?.Invoke();
    }

    [Pending("the cash shop")]
    public List<Objects.PackageGroup> GetAllPackages()
    {
        Pending.Note();
        return [];
    }

    [Pending("the cash shop")]
    public int GetCashShopMenuInfoIndex(int packageAdminIndex)
    {
        Pending.Note();
        return -1;
    }

    [Pending("the cash shop")]
    public int GetCashShopMenuInfoIndex(CashShopType type)
    {
        Pending.Note();
        return -1;
    }

    [Pending("the cash shop")]
    public List<CashShopTable> GetShopPackageItemList()
    {
        Pending.Note();
        return [];
    }

    [Pending("the cash shop")]
    public List<CashShopTable> GetShopPackageItemList(int subType)
    {
        Pending.Note();
        return [];
    }

    [Pending("the cash shop")]
    public List<PackageTable>? GetGrowthPackageTableList(int group)
    {
        Pending.Note();
        return null;
    }

    [Pending("the cash shop")]
    public bool IsShowRemainTime(int cashShopIndex)
    {
        Pending.Note();
        return default;
    }

    [Pending("the cash shop")]
    public bool IsAfterHourPackage(int cashShopIndex)
    {
        Pending.Note();
        return default;
    }

    /// <summary>Whether the server keeps this shelf open.</summary>
    public bool CheckShopState(CashShopType type) => User.instance.ContentsStatus is not { } status || type switch
    {
        CashShopType.Recommend => status.CashShopRecommend,
        CashShopType.Dia => status.CashShopBluDia,
        CashShopType.DiaGoods => status.CashShopEtcDia,
        CashShopType.DefaultGoods => status.CashShopCommon,
        CashShopType.Package => status.CashShopPackage && status.CashShopEntry,
        _ => true,
    };

    [Pending("the cash shop")]
    public bool CheckConditionAfterHourPackagePopup()
    {
        Pending.Note();
        return default;
    }

    [Pending("the cash shop")]
    public void ShowAfterHourPackagePopup() => Pending.Note();
}
