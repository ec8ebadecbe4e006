using System.Runtime.CompilerServices;
using System.Text;

namespace Halvex;

/// <summary>
/// The base of everything that travels. A cell knows which of its properties have been set; only those are written,
/// and a cell used as a pattern asks only for those.
/// </summary>
public abstract class Cell
{
    /// <summary>What all objects of one class share.</summary>
    public class Tag(Tag? parent, Type type, int numProps)
    {
        public Tag? Base => parent;

        public Type RuntimeType => type;

        public int NumProps => numProps;

        /// <summary>The presence bit of the class's first own property.</summary>
        public int Offset { get; } = parent == null ? 0 : parent.Offset + parent.NumProps;

        /// <summary>One after the presence bit of the class's last property.</summary>
        internal int End => Offset + NumProps;
    }

    public static readonly Tag ClassTag = new(null, typeof(Cell), 0);

    protected const int PresenceEnd = 0;

    Fingerprint fingerprint;

    protected Cell(int length) => fingerprint = new Fingerprint(length);

    /// <summary>The presence bits themselves, not a copy.</summary>
    public ref Fingerprint GetFingerprint() => ref fingerprint;

    internal void SetFingerprint(in Fingerprint replacement) => fingerprint = replacement;

    protected internal void Touch(int bit) => fingerprint.Touch(bit);

    protected bool IsPresent(int bit) => fingerprint.Has(bit);

    /// <summary>Whether a field is set whose bit the class is known to have.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    protected bool Holds(int bit) => fingerprint.Holds(bit);

    public virtual Tag GetTypeTag() => ClassTag;

    /// <summary>Whether this object's class is the other one's or derives from it.</summary>
    public bool IsKindOf(Cell other)
    {
        var wanted = other.GetTypeTag();
        for (Tag? tag = GetTypeTag(); tag != null; tag = tag.Base)
            if (tag == wanted)
                return true;
        return false;
    }

    /// <summary>Whether the candidate has every property that is set in this pattern, with the same values.</summary>
    public bool Equivalent(Cell candidate) => Equivalent(candidate, fingerprint);

    public bool Equivalent(Cell candidate, in Fingerprint properties) =>
        candidate.IsKindOf(this) && properties.Equivalent(candidate.fingerprint) && IsEquivalent(candidate, properties);

    /// <summary>Whether both agree on the given properties; the other one is known to be of this class or below.</summary>
    protected virtual bool IsEquivalent(Cell other, in Fingerprint properties)
    {
        var comparer = new FieldComparer(other, properties);
        return Visit(ref comparer, 0) == 0;
    }

    /// <summary>The argument decides, so that what is looked up may bring its own rule.</summary>
    public sealed override bool Equals(object? obj) => ReferenceEquals(this, obj) || obj is Cell other && other.EqualsTo(this);

    /// <summary>Same class and same values, whether set or not.</summary>
    protected virtual bool EqualsTo(Cell other)
    {
        if (other.GetType() != GetType())
            return false;
        var comparer = new FieldComparer(other);
        return Visit(ref comparer, 0) == 0;
    }

    public static bool operator ==(Cell? x, Cell? y) => ReferenceEquals(x, y) || x is not null && y is not null && x.Equals(y);

    public static bool operator !=(Cell? x, Cell? y) => !(x == y);

    public override int GetHashCode() => GetHashCode(fingerprint);

    /// <summary>Covers exactly the properties of the given fingerprint, so that a pattern and what it matches hash alike.</summary>
    public int GetHashCode(in Fingerprint properties)
    {
        var hasher = new FieldHasher(properties);
        return Visit(ref hasher, Hash.Seed);
    }

    public override string ToString()
    {
        var text = new StringBuilder();
        ToString(text);
        return text.ToString();
    }

    protected virtual void ToString(StringBuilder text)
    {
        text.Append(GetTypeTag().RuntimeType.Name).Append(" {");
        Describe(text);
        text.Append(" }");
    }

    protected void Describe(StringBuilder text)
    {
        var describer = new FieldDescriber(text);
        Visit(ref describer, 0);
    }

    /// <param name="target">Count the properties up to this class only.</param>
    public int GetLength(Tag? target = null) => GetLength(target?.End ?? int.MaxValue);

    internal int GetLength(int end)
    {
        var sizer = new FieldSizer();
        return Visit(ref sizer, fingerprint.GetLength(), end);
    }

    /// <param name="target">Write the properties up to this class only, for a reader that expects this class.</param>
    public void Serialize(Serializer serializer, Tag? target = null) =>
        serializer.Write(this, target?.End ?? int.MaxValue);

    public void Deserialize(Deserializer deserializer) => deserializer.Read(this);

    /// <param name="end">Leave out the properties from this bit on.</param>
    internal int Accept(ref FieldWriter visitor, int at, int end) => Visit(ref visitor, at, end);

    internal int Accept(ref FieldReader visitor, int at) => Visit(ref visitor, at);

    protected static int WriteRecord(ref FieldWriter writer, int at, Cell record) => at;

    // Each class shows its own fields to the visitor after those of its base, and hands on what the visitor returns.
    // An end leaves out the classes whose fields start there or behind it.
    protected virtual int Visit(ref FieldWriter visitor, int sum, int end) => sum;
    protected virtual int Visit(ref FieldSizer visitor, int sum, int end) => sum;
    protected virtual int Visit(ref FieldReader visitor, int sum) => sum;
    protected virtual int Visit(ref FieldComparer visitor, int sum) => sum;
    protected virtual int Visit(ref FieldHasher visitor, int sum) => sum;
    protected virtual int Visit(ref FieldDescriber visitor, int sum) => sum;
}

/// <summary>What is known of a record class without asking one of its objects.</summary>
public interface IRecord<T> where T : Cell
{
    /// <summary>One after the presence bit of the class's last property.</summary>
    static abstract int End { get; }

    static abstract T Create();

    /// <summary>Writes the properties of this class and its bases, whatever further ones the object has.</summary>
    static abstract int Write(ref FieldWriter writer, int at, T record);
}
