/*
 * Checks the lookups of TableLogic that join several tables: from a piece to its item row,
 * equipment row and options, and from tier, option and slot to a set. The constructor fills the
 * static tables with a few rows that the tests share.
 */
using Qel.Shared;

namespace Client.Tests.Data;

public class TableLogicTests : ClientWorld
{
    sealed record Piece(int Id) : IEquip
    {
        public int Level => 0;
        public int Upgrade => 0;
        public int Evolve => 0;
        public int RandomStatus1 => 0;
        public int RandomStatus2 => 0;
        public int RandomStatus3 => 0;
        public int RandomStatus4 => 0;
        public int RandomStatus5 => 0;
    }

    public TableLogicTests()
    {
        DesignData.Connect();
        // Both items point to equipment row 10, but only item 1 has the type of equipment.
        Load( new ItemTable { Index = 1, ItemType = 1, TypeValue = 10 }, new ItemTable { Index = 2, ItemType = 2, TypeValue = 10 });
        Load( new EquipItemTable { Index = 10, OptionGroup2 = 5, OptionGroup4 = 6 });
        Load( new EquipOptionTable { Index = 5 });
        Load(
            new EquipSetTable { Index = 1, ItemTier = 3, OptionType = 2, EquipType1 = 1001 },
            new EquipSetTable { Index = 2, ItemTier = 3, OptionType = 2, EquipType3 = 1005 });
    }

    /// <summary>
    /// Finds the static table_ field through the type of each row, so rows of any table with an
    /// Index can be passed.
    /// </summary>
    static void Load(params dynamic[] rows)
    {
        foreach (var row in rows) row.GetType().GetField("table_").GetValue(null).AddData(row.Index, row);
    }

    [Fact]
    public void The_options_of_a_piece_come_in_the_order_of_their_slots()
    {
        // Slot 2 names option 5 and slot 4 names option 6. Option 6 has no row, so it comes as an
        // empty row with Index 0 and one logged error.
        Assert.Equal([5, 0], TableLogic.Instance.GetEquipOptionTables(new Piece(1))?.Select(option => option.Index));
        Assert.Contains("EquipOptionTable", Assert.Single(Errors));
        Assert.Null(TableLogic.Instance.GetEquipOptionTables(new Piece(2)));
        Assert.Null(TableLogic.Instance.GetEquipOptionTables(new Piece(3)));
    }

    [Fact]
    public void A_set_is_found_by_any_of_its_slots()
    {
        // Row 1 fills slot 1 and row 2 slot 3, so the helm is found only if the search looks
        // beyond the first slot.
        Assert.Equal(2, TableLogic.Instance.GetEquipSetTable(3, OptionType.Fury, ItemSubType.Helm)?.Index);
        Assert.Null(TableLogic.Instance.GetEquipSetTable(3, OptionType.Fury, ItemSubType.Ring));
    }
}
