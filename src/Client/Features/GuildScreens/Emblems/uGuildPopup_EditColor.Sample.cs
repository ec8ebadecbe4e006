using Host;
using Qel.Shared;

public partial class uGuildPopup_EditColor : ISample
{
    object ISample.Parameter() => EmblemType.Background;
}
