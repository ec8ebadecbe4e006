using Host;

namespace Rendering;

[Pending("changes of a model's texture")]
public class TextureChangeEffect : QelScenelet
{
    [Pending("changes of a model's texture")]
    public void Change(int index) => Pending.Note();
}
