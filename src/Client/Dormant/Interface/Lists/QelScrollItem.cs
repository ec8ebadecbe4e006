using Host;

/// <summary>An entry of a <see cref="QelScrollRect"/>.</summary>
public abstract class QelScrollItem : Component
{
    public virtual void Show() { }
    public virtual void Hide() { }
}
