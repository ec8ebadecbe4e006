using Journeys;

namespace Client.Tests;

public class MishapTests
{
    /// <summary>The request that matters, and the way to it. The last step sends it.</summary>
    public static TheoryData<string, string> Deals => new()
    {
        { "CashShopResourcePurchaseReq", """press "Shop"|press "Gems and packages"|press uShopMain_MenuSlot/"Supplies"|press uCashShop_ItemSlot[4]/OnClick|press uPopupCommon/OnConfirm""" },
        { "TreasurePurchaseReq", """press "Summon"|press uGachaPonSlot[2]/Buy|press uPopupCommon/OnConfirm""" },
        { "GameEndReq", "battle 10101|outcome won" },
        { "AuctionRegistItemReq", """give sealed 105|press "Market"|press "Sell"|press OnRegistItem|press uMarket_Sale_Inven_Slot[1]|press OnRegist""" },
        { "HeroDisassemblyReq", """press "Heroes"|press OnDisassemble|press uHeroInfos_Disassemble/OnOpenFilter|press uHeroFilter/OnRegister|press uHeroInfos_Disassemble/OnDisassemble|press uPopupCommon/OnConfirm""" },
        { "MailReceiveReq", "give mail 10 9996 70|press OnMailBox|press uMailSlot[1]/OnRecieve" },
    };

    [Theory, MemberData(nameof(Deals))]
    public void A_deal_is_made_once_or_not_at_all_whatever_is_lost(string request, string way)
    {
        string[] steps = way.Split('|');
        var (before, after) = Play(null, "wait 15");
        Assert.NotEqual(before, after);
        Assert.Equal(after, Play("answer", "recover").After);
        Assert.Equal(after, Play("answer", "recover crashed").After);
        Assert.Contains(Play("request", "recover").After, (string[])[before, after]);

        (string Before, string After) Play(string? lost, string then)
        {
            string[] mishap = lost is null ? [] : [$"lose {lost} {request}"];
            List<string> exceptions = [];
            using var journey = new Journey(["start veteran", "allow \"\"", .. steps[..^1], "ledger", .. mishap, steps[^1], then, "ledger"])
            {
                Listener = (_, text) => exceptions.AddRange(text.Contains("Exception", StringComparison.Ordinal) ? [text] : []),
            };
            if (journey.Play() is { } failure) Assert.Fail($"With a lost {lost}: {failure}");
            Assert.Empty(exceptions);
            return (journey.Ledgers[0], journey.Ledgers[1]);
        }
    }
}
