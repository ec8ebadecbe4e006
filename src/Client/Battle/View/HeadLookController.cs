using System.Numerics;
using Host;

[Pending("heads that follow the pointer")]
public class HeadLookController : QelScenelet
{
    public Transform? rootNode;

    [Pending("heads that follow the pointer")]
    public void StartHeadLook(Vector3 point) => Pending.Note();

    [Pending("heads that follow the pointer")]
    public void EndHeadLook() => Pending.Note();

    [Pending("heads that follow the pointer")]
    public void Addsegment(Transform first, Transform last) => Pending.Note();
}
