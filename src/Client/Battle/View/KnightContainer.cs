using Host;

/// <summary>Keeps a few hero models alive, so that they come back at once.</summary>
[Pending("the models of the lobby")]
public class KnightContainer : QelScenelet
{
    [Set] public int poolCount = 3;
    [Set] public bool globalContainer;

    public static KnightContainer? Global { get; private set; }

    protected override void OnCreated()
    {
        if (globalContainer) Global = this;
    }

    [Pending("the models of the lobby")]
    public void PopAsync(int skinIndex, QelAsync? async, bool isLobby)
    {
        Pending.Note();
        async?.Complete(null, false);
    }

    [Pending("the models of the lobby")]
    public void PopAsyncSpineModel(int skinIndex, string prefabName, QelAsync? async, bool isLobby)
    {
        Pending.Note();
        async?.Complete(null, false);
    }

    [Pending("the models of the lobby")]
    public void Push(KnightObject? knight) => Pending.Note();

    [Pending("the models of the lobby")]
    public void Collect() => Pending.Note();

    [Pending("the models of the lobby")]
    public void Release() => Pending.Note();

    [Pending("the models of the lobby")]
    public void ReserveHeroes(List<long> heroIds) => Pending.Note();
}
