using System.Numerics;
using Host;

[Pending("heads that follow the pointer")]
public class HeadLookController : QelScenelet
{
    /// <summary>Chains of bones that bend, from the first to the last.</summary>
    public readonly List<(Transform First, Transform Last)> segments = [];
    public Transform? rootNode;

    [Pending("heads that follow the pointer")]
    public void StartHeadLook(Vector3 point) => Pending.Note();

    [Pending("heads that follow the pointer")]
    public void EndHeadLook() => Pending.Note();

    public void Addsegment(Transform first, Transform last) => segments.Add((first, last));

    /// <summary>Until it is destroyed, the model looks at what the battle tells it to.</summary>
    [Pending("heads that follow the pointer")]
    public void ListenForLooks(ModelData model, float lookTime) => Pending.Note();
}
