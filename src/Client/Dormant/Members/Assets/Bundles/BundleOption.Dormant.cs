/*
 * Answers that bundle load times aren't to be shown.
 */
namespace BundleSystem;

public partial class BundleOption
{
    public static bool IsShowBundleLoadTime => false;
}
