using Host;

public partial class uCheckContents_Package : ISample
{
    void ISample.Fill()
    {
        Init();
        // As wide as in the windows that it lies in.
        SceneObject.Rect.Hold(Alignment.MiddleCenter, 0, 0, 680, 128);
    }
}
