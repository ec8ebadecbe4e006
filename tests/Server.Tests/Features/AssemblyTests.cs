namespace Server.Tests.Features;

public class AssemblyTests : ServerWorld
{
    private const int Dim = 1111, Fair = 1112, Bright = 1113, Red = 9986, Blue = 9998, Golden = 9993;

    public AssemblyTests()
    {
        Me.Items.Clear();
        Me.User.GameMoney = 100_000;
        Me.Grant([new(Dim, 20), new(Fair, 1), new(Red, 12), new(Blue, 10), new(Golden, 2)], Reason.None);
    }

    private static ItemAssemblyReq Craft(CombineType type, int target, int count, bool chain = false) =>
        new() { CombineType = (short)type, TargetId = target, CombineCount = count, IsChaning = chain };

    private static string Listed(List<Item>? items) => string.Join(' ', items!.OrderBy(static item => item.Id).Select(static item => $"{item.Id}x{item.Count}"));

    [Theory]
    [InlineData(CombineType.EssenceCompose, Fair, 2, false, "1111x6 9999x600", "1112x2")]
    [InlineData(CombineType.EssenceCompose, Bright, 2, true, "1111x15 1112x1 9999x3900", "1113x2")]
    [InlineData(CombineType.EssenceDecompose, Dim, 1, false, "1112x1 9999x800", "1111x2")]
    [InlineData(CombineType.CrystalCompose, Golden, 2, false, "9986x10 9998x10 9999x2000", "9993x2")]
    [InlineData(CombineType.CrystalDecompose, Blue, 2, true, "9993x2 9999x1000", "9986x10 9998x10")]
    public void A_craft_lists_all_that_it_took_and_gave(CombineType type, int target, int count, bool chain, string took, string gave)
    {
        var answer = Ask<ItemAssemblyResp>(Craft(type, target, count, chain));
        Assert.Equal((took, gave), (Listed(answer.CostList), Listed(answer.Rewards!.Items)));
    }

    [Fact]
    public void Counts_beyond_the_stock_or_the_numbers_and_foreign_targets_are_refused()
    {
        string before = Listed(Me.Items);
        Assert.All([
            Craft(CombineType.EssenceCompose, Fair, 0), Craft(CombineType.EssenceCompose, Fair, 7), Craft(CombineType.EssenceCompose, Fair, int.MaxValue),
            Craft(CombineType.EssenceCompose, Bright, 3, chain: true), Craft(CombineType.EssenceCompose, Bright, int.MaxValue, chain: true),
            Craft(CombineType.EssenceCompose, Fair, 1, chain: true), Craft(CombineType.EssenceCompose, Golden, 1), Craft(CombineType.CrystalCompose, Golden, 3),
            Craft(CombineType.CrystalCompose, Dim, 1), Craft(CombineType.CrystalDecompose, Red, -1), Craft(CombineType.HeroTier, Fair, 1),
        ], request => Refused(request));
        Assert.Equal((before, 100_000L), (Listed(Me.Items), Me.Count(ItemCode.Gold)));
    }
}
