using Host;

/// <summary>For timelines: destroys its target, or else its own object.</summary>
public sealed class DestroyObjTrigger : Component
{
    [Set] private SceneObject? target_;

    public void Destroy() => Destroy(target_ != null ? target_ : SceneObject);
}

/// <summary>For timelines: passes a message on.</summary>
public sealed class SendMassageTrigger : Component
{
    [Set] private SceneObject? target_;

    public void SendMassage(string massage)
    {
        if (target_ != null) target_.Send(massage);
    }
}
