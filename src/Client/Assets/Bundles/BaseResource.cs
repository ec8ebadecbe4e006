using System.Collections;

namespace BundleSystem;

/// <summary>Where a record's content comes from.</summary>
public enum eResourceAt
{
    none,
    /// <summary>The built-in content, by path.</summary>
    resources,
    /// <summary>A place holder without content.</summary>
    editor,
    bundle,
}

public enum eTransaction { none, pending, complete }

/// <summary>Something of the catalogue that loads itself once, however many ask for it.</summary>
public partial class BaseResource
{
    private static int resourceGUID;

    private int refCount_;

    // Counts loads and unloads, so that a load notices when it isn't wanted any more.
    private int turn;

    public int GUID { get; } = ++resourceGUID;
    public eResourceAt eAt { get; set; }
    public eTransaction eTr { get; private set; }
    public float progress { get; protected set; }
    public bool isStay { get; set; }

    public bool IsLoaded => progress == 1 && eTr == eTransaction.complete;

    public int RefCount
    {
        get => refCount_;
        set
        {
            if (value < 0) QelDebug.LogError("BaseResource.RefCount < 0 : " + GUID);
            else refCount_ = value;
        }
    }

    public virtual int IncreaseRef() => ++RefCount;
    public virtual int DecreaseRef() => --RefCount;

    /// <summary>Loads the record, one step a frame. A load that has begun already is waited for.</summary>
    public virtual IEnumerator CoLoadAsync()
    {
        yield return null;
    }

    /// <summary>Gives a number by which the load knows itself.</summary>
    protected int Begin()
    {
        eTr = eTransaction.pending;
        return ++turn;
    }

    protected bool IsCurrent(int load) => load == turn;

    protected void Finish()
    {
        turn++;
        progress = 1;
        eTr = eTransaction.complete;
    }

    protected void Forget()
    {
        turn++;
        eTr = eTransaction.none;
        progress = 0;
        refCount_ = 0;
    }
}
