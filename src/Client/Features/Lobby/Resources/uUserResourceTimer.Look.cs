using Host;
using static Kit;

public partial class uUserResourceTimer : ILook
{
    Box ILook.Look() =>
        Panel(
                Fact("textRechargePeriod_", out textRechargePeriod_),
                Fact("textRechargeNext_", out textRechargeNext_),
                Fact("textRechargeMax_", out textRechargeMax_)
            )
            .Tight();
}
