using Host;

/// <summary>Signs that share one place: each is seen for a while, the first of them at once, so that all are large enough to be read.
/// </summary>
public class SignsInTurn : Component
{
    private const float Each = 2.2f;

    private float age;

    /// <summary>Once the signs that count are there and the others hidden.</summary>
    public void Begin()
    {
        age = 0;
        Turn();
    }

    protected override void OnFrame()
    {
        int before = (int)(age / Each);
        age += QelTime.DeltaTime;
        if ((int)(age / Each) != before) Turn();
    }

    private void Turn()
    {
        int count = 0;
        foreach (var sign in Transform.Children)
            if (sign.SceneObject.ActiveSelf) count++;
        SceneObject.SetActive(count > 0);
        int left = count > 0 ? (int)(age / Each) % count : 0;
        foreach (var sign in Transform.Children)
            if (sign.SceneObject.ActiveSelf) sign.GetComponent<Image>()!.Enabled = left-- == 0;
    }
}
