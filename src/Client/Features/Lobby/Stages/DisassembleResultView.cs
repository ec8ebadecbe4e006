using Host;

/// <summary>The place behind what is left of heroes who were taken apart.</summary>
public class DisassembleResultView : QelScenelet, Qel.View.IView
{
    [Set] private Camera camera_ = null!;

    public Camera? Camera => camera_;
}
