using Host;

namespace Qel.View;

/// <summary>The views of a scene, of which one is current.</summary>
[Pending("view changes")]
public class ViewSystem
{
    private readonly Dictionary<eMainViewType, ViewAction> viewActions_ = [];

    public eMainViewType reserved { get; protected set; }
    public eMainViewType current { get; protected set; }

    public void RegistViewAction(ViewAction viewAction) => viewActions_.Add(viewAction.viewType, viewAction);

    public ViewAction? FindViewAction(eMainViewType viewType) => viewActions_.GetValueOrDefault(viewType);
}
