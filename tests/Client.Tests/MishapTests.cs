/*
 * Plays deals such as purchases as scripted journeys, loses a request, an answer, the link or the
 * whole game on the way, and compares the player's ledger with that of an undisturbed run. Both
 * tests end in the private Play, which builds one journey from the steps, the mishap and the
 * recovery, and returns the ledger from before the last step and the one at the end. Ledgers are
 * compared as whole texts, so separate runs have to start alike.
 */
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

    /// <summary>
    /// Two rounds are played where the variable is missing or not a number.
    /// </summary>
    private static readonly int rounds = int.TryParse(Environment.GetEnvironmentVariable("MISHAP_ROUNDS"), out int asked) ? asked : 2;

    [Theory, MemberData(nameof(Deals))]
    public void A_deal_is_made_once_or_not_at_all_whatever_is_lost(string request, string way)
    {
        string[] steps = way.Split('|');
        // The undisturbed run gives the two ledgers that count as right. They have to differ, or
        // the checks below would pass for a deal that did nothing.
        var (before, after) = Play(null, "wait 15");
        Assert.NotEqual(before, after);
        // Once only the answer is lost, the deal has to stand after recovery. Where the request is
        // lost, either ledger will do, but nothing in between.
        Assert.Equal(after, Play("answer", "recover").After);
        Assert.Equal(after, Play("answer", "recover crashed").After);
        Assert.Contains(Play("request", "recover").After, (string[])[before, after]);

        (string Before, string After) Play(string? lost, string then) => MishapTests.Play(steps, lost is null ? null : $"lose {lost} {request}", then);
    }

    /// <summary>MISHAP_ROUNDS=300 ./test MishapTests plays more of them, and others each time.</summary>
    [Fact]
    public void A_deal_is_made_once_or_not_at_all_when_the_link_breaks_or_the_game_is_killed_at_any_moment()
    {
        // Up to two rounds use the seed 1 and so repeat the same choices. The dictionary keeps the
        // undisturbed ledgers by request, so each request drawn needs that run only once.
        var (chance, outcomes) = (new Random(rounds > 2 ? Environment.TickCount : 1), new Dictionary<string, (string Before, string After)>());
        for (int round = 1; round <= rounds; round++)
        {
            var (request, way) = Deals.ElementAt(chance.Next(Deals.Count)).Data;
            string[] steps = way.Split('|');
            // The number at the end is a square from 0 to 49, so the choices lie closer together
            // near zero: 0, 1, 4, 9.
            string lost = OperatingSystem.IsWindows() || chance.Next(2) == 0 ? "link" : "game", mishap = $"lose {lost} {request} {MathF.Pow(chance.Next(8), 2)}";
            if (!outcomes.TryGetValue(request, out var known)) known = outcomes[request] = Play(steps, null, "wait 15");
            string found = Play(steps, mishap, lost == "link" ? "recover" : "recover crashed").After;
            Assert.True(found == known.Before || found == known.After, $"After '{mishap}' the player has {found}, and should have {known.Before} or {known.After}.");
            if (rounds > 2) Console.WriteLine($"{round}: {mishap}: {(found == known.After ? "made" : "not made")}");
        }
    }

    private static (string Before, string After) Play(string[] steps, string? mishap, string then)
    {
        List<string> exceptions = [];
        // For the steps a|b|c this plays a and b, notes the first ledger, arms the mishap and only
        // then plays c, which sends the request. Arming it earlier would put the mishap into the
        // first ledger's part of the journey.
        using var journey = new Journey(["start veteran", "allow \"\"", .. steps[..^1], "ledger", .. mishap is null ? Array.Empty<string>() : [mishap], steps[^1], then, "ledger"])
        {
            Listener = (_, text) => exceptions.AddRange(text.Contains("Exception", StringComparison.Ordinal) ? [text] : []),
        };
        if (journey.Play() is { } failure) Assert.Fail($"With '{mishap}': {failure}");
        // A journey can reach its end although an exception was reported on the way, so those are
        // checked by themselves.
        Assert.Empty(exceptions);
        return (journey.Ledgers[0], journey.Ledgers[1]);
    }
}
