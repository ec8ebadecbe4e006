using Host;

namespace Qel;

/// <summary>The icons that a window shows.</summary>
[Pending("loading icons out of the atlases")]
public class Icon
{
    public void Unload() => Pending.Note();
}
