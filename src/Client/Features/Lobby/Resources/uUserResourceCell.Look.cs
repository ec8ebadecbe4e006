using Host;
using static Kit;

public partial class uUserResourceCell : ILook
{
    Box ILook.Look()
    {
        var look = Strip(Picture(out icon_, size: 50), Column(Note(out itemName_), Value(out count_).Sized(Letters.Heading)).Flush().Left(),
            Gauge(out gauge_).Height(26).Grow().Hidden())
            .As(out uUserResourceTipEvent tip)
            .Width(228)
            .Height(66);
        return look.OnClick(tip.OnClick);
    }
}
