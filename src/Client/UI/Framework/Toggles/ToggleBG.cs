using Host;

/// <summary>Two looks of one thing: some objects are seen while it is on, others while it is off.</summary>
public class ToggleBG : Component
{
    [Set] public SceneObject?[] toggleObjArray_ = [];
    [Set] public SceneObject?[] toggleOffObjArray_ = [];

    public bool IsOn { get; set; }

    public void OnToggle(bool isSelected)
    {
        IsOn = isSelected;
        Show(toggleObjArray_, isSelected);
        Show(toggleOffObjArray_, !isSelected);
    }

    private static void Show(SceneObject?[] objects, bool seen)
    {
        foreach (var o in objects)
            if (o != null) o!.SetActive(seen);
    }
}
