public partial class RaidMatchingWindow : ISample
{
    object? ISample.Parameter() => false;
}
