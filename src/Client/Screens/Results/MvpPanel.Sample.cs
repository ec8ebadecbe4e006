public partial class MvpPanel : ISample
{
    void ISample.Fill() => Show([.. SampleContests.Players(2).Select(static (player, i) => (player, 4200L - 900 * i, i == 0))]);
}
