using Host;
using static Kit;

[Pending("the guild raid's tile")]
public class uGuildContent_Raid : QelUIScenelet, ILook
{
    Box ILook.Look() => Column();

    [Pending("the guild raid's tile")]
    public void CheckContentOpen() => Pending.Note();
}
