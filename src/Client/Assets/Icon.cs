/*
 * Builds the folder path of an icon set with kor as its fixed edition, while both unload methods
 * only call Pending.Note.
 */
using Host;

namespace Qel;

/// <summary>The icons that a window shows.</summary>
[Pending("loading icons out of the atlases")]
public class Icon
{
    [Pending("loading icons out of the atlases")]
    public void Unload() => Pending.Note();

    [Pending("loading icons out of the atlases")]
    public static void UnloadAll() => Pending.Note();

    [Pending("the edition in the folder's name")]
    public static string GetBundleFolderPath(string typeName) => "icons/kor/icon_" + typeName;
}
