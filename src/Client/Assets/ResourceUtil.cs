using DesignConfig;

namespace Qel;

/// <summary>Folders of the project that packs are made from.</summary>
public static partial class ResourceUtil
{
    /// <summary>The edition whose pictures and texts are shown.</summary>
    public static eResourceLocalizeType LocalizeType => GlobalDataConfig.Config.resourceLocalizeType_;
}
