using Host;

namespace Rendering;

[Pending("a model that fades away")]
public class CharacterFadeUpdater : QelScenelet
{
    [Pending("a model that fades away")]
    public void Run(ModelData model, bool fadeOut) => Pending.Note();
}
