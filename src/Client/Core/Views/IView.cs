using Host;

namespace Qel.View;

/// <summary>The component that a view's scene asset holds.</summary>
public interface IView
{
    Camera? Camera { get; }
}
