using FileSystem;

namespace BundleSystem.Datas;

/// <summary>The lines of a text that names the files of each download group.</summary>
public class BundleGroups : Document
{
    public string[] bundleFiles = [];

    protected override bool OnLoad(string[] lines)
    {
        bundleFiles = lines;
        return true;
    }
}
