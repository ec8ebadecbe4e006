using Host;

namespace Rendering;

[Pending("directed dissolves")]
public class DirectionUpdater : QelScenelet
{
    [Pending("directed dissolves")]
    public void Run(ModelData model) => Pending.Note();
}
