/*
 * Exposes a scene camera that may be null and defines the record of which figure stands on a
 * stage.
 */
using Host;

[Pending("summons")]
public class SGachaView_JPN : QelScenelet, Qel.View.IView
{
    /// <summary>Which figure stands on a stage.</summary>
    public class ModelInfo
    {
        public int SkinIndex { get; private set; }
        public string PrefabName { get; private set; } = "";
        public bool IsEmpty { get; private set; } = true;

        public void SetInfo(int skinIndex, string prefabName) => (SkinIndex, PrefabName, IsEmpty) = (skinIndex, prefabName, false);
        /// <summary>
        /// Clears only the flag: SkinIndex and PrefabName keep their last values, so check IsEmpty
        /// before reading them.
        /// </summary>
        public void SetEmpty() => IsEmpty = true;
    }

    [Set] public Camera? camera_;

    public Camera? Camera => camera_;
}
