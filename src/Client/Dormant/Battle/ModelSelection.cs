/*
 * Callers report each marker as it loads, and once both are in, the model starts out unselected.
 */
using Host;

/// <summary>Shows one of two markers under a model, once both are there.</summary>
public sealed class ModelSelection : Component
{
    [Flags]
    public enum eEffectLoadedStatus { None = 0, eBasicEffectLoaded = 2, eSelectEffectLoaded = 4, eEffectAllLoaded = 6 }

    [Set] public SceneObject? basic_Effect_, select_Effect_;

    private eEffectLoadedStatus loadedStatus_;

    /// <summary>
    /// Shows one marker and hides the other; a missing one is skipped.
    /// </summary>
    public bool IsSelect
    {
        set
        {
            if (basic_Effect_ != null) basic_Effect_.SetActive(!value);
            if (select_Effect_ != null) select_Effect_.SetActive(value);
        }
    }

    public void InitializeModelSelection(eEffectLoadedStatus status)
    {
        // Flags add up in either order: 2 and then 4 give 6.
        if ((loadedStatus_ |= status) == eEffectLoadedStatus.eEffectAllLoaded) IsSelect = false;
    }
}
