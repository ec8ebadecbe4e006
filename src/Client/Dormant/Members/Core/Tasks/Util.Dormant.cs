namespace Qel;

public static partial class Util
{
    public partial class CoroutineProgress
    {
        public void DestroySelf() => Push(this);
    }
}
