using Host;

namespace Rendering;

[Pending("pictures over the whole screen")]
public class ScreenBlock : QelScenelet
{
    [Pending("pictures over the whole screen")]
    public void Run() => Pending.Note();

    [Pending("pictures over the whole screen")]
    public void SetTexture(string? texture) => Pending.Note();
}
