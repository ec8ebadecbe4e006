/*
 * Sets the reference count back to zero and does nothing else.
 */
namespace BundleSystem;

public partial class BaseResource
{
    public virtual void ResetRef() => RefCount = 0;
}
