using Host;

namespace BundleSystem;

/// <summary>A record of the bundle catalogue: one object or one scene.</summary>
[Pending("the bundle catalogue")]
public class Asset
{
    public string name = "";
    public object? obj;

    [Pending("the bundle catalogue")]
    public bool IsLoaded
    {
        get
        {
            Pending.Note();
            return true;
        }
    }

    [Pending("the bundle catalogue")]
    public void Unload() => Pending.Note();
}
