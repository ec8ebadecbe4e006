using System.Collections;

public partial class uUserResourceTip : ISample
{
    void ISample.Fill()
    {
        Init(ItemTable.GetData(9999));
        Qel.CoroutineSystem.Play(Touched());
    }

    // The tip hides when it begins, until its resource is touched.
    private IEnumerator Touched()
    {
        yield return null;
        if (this != null) SceneObject.SetActive(true);
    }
}
