using System.Text;

namespace Halvex;

/// <summary>A cell that travels on its own. Its type id names its class on the wire.</summary>
public partial class Event : Cell
{
    public new class Tag(Cell.Tag? parent, Type type, int numProps, int typeId) : Cell.Tag(parent, type, numProps)
    {
        public int TypeId => typeId;
    }

    public new static readonly Tag ClassTag = new(null, typeof(Event), 2, 0);

    public const int TypeId = 0;

    protected new const int PresenceEnd = 2;

    const int HandleBit = 0, WaitHandleBit = 1;

    int handle;
    int waitHandle;

    public Event() : base(2) { }

    protected Event(int length) : base(length + 2) { }

    public static Event New() => new();

    /// <summary>The session that the event came in on. Never written.</summary>
    public int _Handle
    {
        get => handle;
        set
        {
            Touch(HandleBit);
            handle = value;
        }
    }

    /// <summary>Pairs an answer with its request.</summary>
    public int _WaitHandle
    {
        get => waitHandle;
        set
        {
            Touch(WaitHandleBit);
            waitHandle = value;
        }
    }

    /// <summary>The hub channel to post on, or null for all flows.</summary>
    public string? _Channel { get; set; }

    /// <summary>Whether a link may encipher the event.</summary>
    public bool _Transform { get; set; } = true;

    public int GetTypeId() => ((Tag)GetTypeTag()).TypeId;

    /// <summary>Makes new events of this object's class.</summary>
    public virtual Func<Event> GetFactoryMethod() => New;

    public override Cell.Tag GetTypeTag() => ClassTag;

    public override int GetHashCode() => GetHashCode(GetFingerprint(), GetTypeId());

    /// <summary>The hash under which a pattern of the given type id is found.</summary>
    public int GetHashCode(in Fingerprint properties, int typeId) =>
        Hash.Update(Hash.Update(GetHashCode(properties), -1), typeId);

    protected override void ToString(StringBuilder text)
    {
        text.Append(GetTypeId()).Append(' ');
        base.ToString(text);
    }

    // The handle takes part in comparing but never travels, so this class has two walks.
    static int Walk<V>(ref V visitor, int sum, Event a, Event b) where V : struct, IFieldVisitor, allows ref struct =>
        visitor.Field<int, Int32Form>(sum, a.GetFingerprint().Holds(WaitHandleBit), WaitHandleBit, null, ref a.waitHandle, ref b.waitHandle);

    static int WalkAll<V>(ref V visitor, int sum, Event a, Event b) where V : struct, IFieldVisitor, allows ref struct =>
        Walk(ref visitor, visitor.Field<int, Int32Form>(sum, a.GetFingerprint().Holds(HandleBit), HandleBit, null, ref a.handle, ref b.handle), a, b);

    protected override int Visit(ref FieldWriter visitor, int sum, int end) => Walk(ref visitor, sum, this, this);
    protected override int Visit(ref FieldReader visitor, int sum) => Walk(ref visitor, sum, this, this);
    protected override int Visit(ref FieldSizer visitor, int sum, int end) => Walk(ref visitor, sum, this, this);
    protected override int Visit(ref FieldComparer visitor, int sum) => WalkAll(ref visitor, sum, this, (Event)visitor.Other);
    protected override int Visit(ref FieldHasher visitor, int sum) => WalkAll(ref visitor, sum, this, this);
}
