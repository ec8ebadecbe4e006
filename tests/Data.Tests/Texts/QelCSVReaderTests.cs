using Qel.Shared;

namespace Data.Tests.Texts;

public class QelCSVReaderTests
{
    sealed class Row
    {
        public int Id { get; set; }
        public DayOfWeek Day { get; set; } = DayOfWeek.Friday;
        public string Name { get; set; } = "";
        public float Missing { get; set; } = 1;
        public int Last { get; set; } = 2;
    }

    [Theory]
    [InlineData("a,,b", "a||b")]
    [InlineData("\"x,y\",z", "x,y|z")]
    [InlineData("a,b,", "a|b")]
    [InlineData("", "")]
    public void A_line_splits_into_fields(string line, string fields) =>
        Assert.Equal(fields, string.Join('|', QelCSVReader.SplitCsvLine(line)));

    [Fact]
    public void Records_are_filled_by_column_name_up_to_the_first_missing_column()
    {
        using var reader = new QelCSVReader(new StringReader("Name, Last ,Id\nfirst,7,-5\nsecond,8,6"));

        Assert.True(reader.Read());
        var row = reader.GetRecord<Row>();
        Assert.Equal((-5, DayOfWeek.Friday, "first", 1f, 2), (row.Id, row.Day, row.Name, row.Missing, row.Last));
        Assert.True(reader.Read());
        Assert.Equal("second", reader.GetRecord<Row>().Name);
        Assert.False(reader.Read());
    }
}
