using BundleSystem;
using BundleSystem.Datas;

public partial class QelResources
{
    /// <summary>Several loads with one end. What is added stays loaded with the container, even if the batch never runs.</summary>
    public partial class Batch(QelResources qelResource)
    {
        public List<BaseResource> assets { get; set; } = [];

        public void AddAsset(string path, bool isStay)
        {
            if (BundleDescript.FindAsset(path) is not { } asset) return;
            asset.isStay = isStay;
            Add(asset, asset.bundle);
        }

        public void AddBundle(string path) => AddBundle(path, false);

        /// <param name="recursive">All packs with the path in their names.</param>
        public void AddBundle(string path, bool recursive)
        {
            if (!recursive)
            {
                if (BundleDescript.FindBundle(path) is { } one) Add(one, one);
                return;
            }
            foreach (var bundle in BundleDescript.FindBundleAtPath(path) ?? []) Add(bundle, bundle);
        }

        public void ExcuteAsync(QelAsync? async) => QelResourcesLoader.LoadAsync(assets, async);

        private void Add(BaseResource resource, Bundle? bundle)
        {
            qelResource.AddRefBundle(bundle);
            assets.Add(resource);
        }
    }
}
