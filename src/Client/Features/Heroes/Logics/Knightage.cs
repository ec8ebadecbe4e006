using Host;
using Qel.Shared;

namespace Qel.Logics;

[Pending("knightage attributes")]
public class Knightage : BaseLogic<Knightage>
{
    [Pending("knightage attributes")]
    public void ProcessPayment(ContentsType type, int step) => Pending.Note();
}
