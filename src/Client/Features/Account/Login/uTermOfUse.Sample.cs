public partial class uTermOfUse : ISample
{
    void ISample.Fill() => SetDescription(string.Concat(Enumerable.Repeat(5020.zorLoginString() + "\n\n", 40)));
}
