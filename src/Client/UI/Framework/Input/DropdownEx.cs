using Host;

/// <summary>Tells when its list opens (false) and closes (true).</summary>
public class DropdownEx : Dropdown
{
    public Action<bool>? OnDownList;

    protected override SceneObject CreateList(SceneObject template)
    {
        OnDownList?.Invoke(false);
        return base.CreateList(template);
    }

    protected override void DestroyList(SceneObject list)
    {
        OnDownList?.Invoke(true);
        base.DestroyList(list);
    }
}
