namespace Qel.View;

/// <summary>A view that was left, with what it wants back when the player returns.</summary>
public class ViewSave : QelDataPool<ViewSave>
{
    public eMainViewType viewType;
    public object? viewData;

    public static ViewSave New(eMainViewType viewType, object? data)
    {
        var save = Pop();
        save.viewType = viewType;
        save.viewData = data;
        return save;
    }

    protected override void OnReset()
    {
        viewType = eMainViewType.None;
        viewData = null;
    }
}
