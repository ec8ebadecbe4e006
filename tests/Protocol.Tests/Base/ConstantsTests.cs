/*
 * Checks the lookup that the constant classes share: from value to name, from name to value, and
 * listing by name. The samples are picked where a lookup could go astray, such as negative values,
 * values with two names and names that are missing.
 */
using Qel.Shared;

namespace Protocol.Tests.Base;

public class ConstantsTests
{
    [Fact]
    public void Values_are_named_and_names_are_parsed()
    {
        Assert.Equal("AuctionRegistCountOver", ResultCode.GetName(9995));
        Assert.Equal("InsufficientUnitBattleType", ResultCode.GetName(72)); // the first of two names
        Assert.Equal(("Common", "Adventure", "Max"), (PartyType.GetName(0), PartyType.GetName(1), PartyType.GetName(18)));
        Assert.Null(ResultCode.GetName(995));
        Assert.True(MessageType.ContainsValue(40));
        Assert.False(MessageType.ContainsValue(5));
        Assert.Equal(-2, CreateMultiPlayReason.Parse("Self"));
        // A missing name makes TryParse return false, whereas Parse throws.
        Assert.False(ResultCode.TryParse("ok", out _));
        Assert.Throws<KeyNotFoundException>(() => GameBarrier.Parse("Any"));
    }

    [Fact]
    public void Constants_are_listed_by_name()
    {
        var names = new List<string>();
        // GetEnumerator is called on the type itself, which foreach can't do, so the loop moves it
        // by hand. The names are compared unsorted, so the enumerator has to deliver them in this
        // order.
        for (var each = BasicEventType.GetEnumerator(); each.MoveNext();)
            names.Add(each.Current.Key);
        Assert.Equal(["ProbeReq", "ProbeResp", "Request", "Response"], names);
    }

    [Fact]
    public void Ids_are_named_after_their_messages_unless_they_have_a_name_of_their_own()
    {
        Assert.Equal(("MazeInfoReq", "SearchListReq", "MultiplayGameEventAck"), (MazeEventType.GetName(2800), AuctionEventType.GetName(2900), GameEventType.GetName(513)));
        Assert.Equal((2815, 9965), (MazeEventType.MazeGiveUpResp, GMEventType.X2CGMCheatStringNoti));
        // The message class does have this spelling, but the id keeps its own.
        Assert.False(GameEventType.ContainsName("MultiplayGameEvenAck"));
        Assert.False(MissionEventType.ContainsValue(2500));
    }
}
