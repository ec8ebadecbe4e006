/*
 * Names the folders of sprites and bundles, adds the language type for localised icons, and cuts a
 * path down to its first folder.
 */
namespace Qel;

public static partial class ResourceUtil
{
    public static class Path
    {
        public const string SpriteRoot = "Assets/03_Graphic/04_UISprite";
        public const string SpriteIconRoot = "Assets/03_Graphic/04_UISprite/icon";
        public const string BundleRoot = "Assets/PatchBundles";
        public const string BundleIconRoot = "Assets/PatchBundles/icons";

        /// <summary>
        /// Built at each read, so it follows a change of LocalizeType.
        /// </summary>
        public static string SpriteIconRootLocalized => $"{SpriteIconRoot}/{LocalizeType}";
        public static string BundleIconRootLocalized => $"{BundleIconRoot}/{LocalizeType}";

        public static string GetFirstFolder(string path)
        {
            string plain = path.Replace('\\', '/');
            // "ui/a/b" gives "ui", and a leading slash gives an empty string.
            if (plain.IndexOf('/') is >= 0 and var slash) return plain[..slash];
            QelDebug.LogError($"Cannot find / in string. (string: {path})");
            return path;
        }
    }
}
