using Host;

internal static partial class Widgets
{
    private static void AddSounds(SceneObject template)
    {
        foreach (var control in template.GetComponentsInChildren<Selectable>(includeInactive: true))
            if (control is Button or Toggle or Dropdown) control.SceneObject.GetOrAddComponent<QelUISound>();
    }
}
