/*
 * Checks small values that are computed or packed: party keys, guild emblems, event lookups and
 * equipment stats. The tests are independent of each other; each fills the lists or tables it
 * needs and compares the results with numbers worked out by hand.
 */
using Qel.Logics;
using Qel.Shared;

namespace Client.Tests.Player;

public class ValueTests : PlayerWorld
{
    [Fact]
    public void A_party_is_one_number()
    {
        var key = PartyKey.MakePartyKey(3, 2);
        // The index sits above the lowest 16 bits and the type within them: 2 * 65536 + 3 =
        // 131075. The intro party's 10 is therefore type 10 with index 0.
        Assert.Equal((131075, 3, 2, true, 10), (key.partyKey_, key.Type, key.Index, key.IsValidate, PartyKey.GetIntroPartyKey().partyKey_));
        // The casts matter: 255 as a byte and -1 as an sbyte have the same bits, but only the
        // negative index makes the key invalid.
        key.UpdateIndex((byte)255);
        Assert.True(key.IsValidate);
        key.UpdateIndex((sbyte)-1);
        Assert.False(key.IsValidate);
    }

    [Fact]
    public void An_emblem_stays_within_the_parts_that_there_are()
    {
        Guild.instance.BackGroundEmblemList.AddRange(Enumerable.Range(0, 10));
        Guild.instance.SymbolEmblemList.AddRange(Enumerable.Range(0, 20));
        GuildImage image = default;
        image.SetGuildImage(GuildImage.CreateEmptyGuildImage());
        // The empty image unpacks to the last valid entry of each part: 9 of 10 backgrounds, 19 of
        // 20 symbols, and 59 for both colours.
        Assert.Equal((9, 59, 19, 59), (image.BackGroundType, image.BackGroundColor, image.SymbolType, image.SymbolColor));
        int random = GuildImage.CreateRandomGuildImage();
        // A random emblem is already within the limits, so passing it through CreateGuildImage
        // must not alter it.
        Assert.Equal(random, GuildImage.CreateGuildImage(random));
    }

    [Fact]
    public void An_event_runs_with_rows_or_is_of_a_kind_that_needs_none()
    {
        EventAdminTable.table_.AddData(2, new() { Index = 2, EventData = (short)EventData.Access_event });
        EventAdminTable.table_.AddData(3, new() { Index = 3, EventData = (short)EventData.BlueMarbleEvent });
        var rows = new InterfaceEventDataTable();
        foreach (int index in (int[])[20, 10]) rows.SetEventData(new() { Index = index, ConnectEvent = 1 });
        Assert.Equal([20, 10], rows.GetEventData(1)!.Select(static row => row.Index));
        // Event 1 has connected rows and event 2 is of the kind that needs none. Event 3 would
        // need rows but has none, and event 4 is in neither table.
        Assert.Equal([1, 2], Enumerable.Range(1, 4).Where(rows.CheckData));
    }

    [Fact]
    public void Equipment_adds_more_with_each_upgrade()
    {
        StatusTable.table_.AddData(9, new() { Index = 9, Value = 0.25f });
        var piece = new EquipItem { Upgrade = 4, Evolve = 6, RandomStatus2 = 3 };
        var row = new EquipItemTable { StatusType = (short)StatusType.Attack, StatValue = 100 };
        var option = new EquipOptionTable { StatusType = (short)StatusType.HP, Star6_Value = 10 };
        // Row 9 gives 0.25 per upgrade: 100 * (1 + 4 * 0.25) = 200. The option takes its six star
        // value because Evolve is 6, and stays at 10 while row 10 is missing.
        Assert.Equal((200, 10), (Qel.Shared.ItemHelper.GetBaseStatusValue(piece, row), Qel.Shared.ItemHelper.GetExtraStatus(piece, 1, option)));
        StatusTable.table_.AddData(10, new() { Index = 10, Value = 0.1f });
        // RandomStatus2 belongs to slot 1 and holds 3 upgrades: 10 * (1 + 3 * 0.1) = 13. Three
        // decimals are compared because the factor is a float.
        Assert.Equal(13, Qel.Shared.ItemHelper.GetExtraStatus(piece, 1, option), 3);
        // A row that names no status type gives nothing, whatever its value.
        Assert.Equal(0, Qel.Shared.ItemHelper.GetBaseStatusValue(piece, new() { StatValue = 100 }));
    }
}
