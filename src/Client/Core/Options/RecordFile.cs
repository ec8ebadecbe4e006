using System.Formats.Nrbf;
using System.Reflection;
using System.Text;

/// <summary>
/// One flat object of numbers, switches and enumerations in the binary record format that earlier versions
/// wrote. Reading makes no objects of its own: it fills in what it knows and leaves the rest as it is.
/// </summary>
public static class RecordFile
{
    private enum Record : byte { Header = 0, KnownClass = 1, Class = 5, End = 11, Library = 12 }

    private const byte PrimitiveMember = 0, ClassMember = 4;
    private const byte Bool = 1, Int32 = 8;
    private const int Root = 1, Library = 2;
    private const string LibraryName = "Client, Version=1.0.0.0, Culture=neutral, PublicKeyToken=null";
    private const string EnumValue = "value__";

    /// <summary>The public fields of a class in the order in which they stand there.</summary>
    public static FieldInfo[] FieldsOf(Type type) =>
        [.. type.GetFields(BindingFlags.Instance | BindingFlags.Public).OrderBy(static f => f.MetadataToken)];

    public static byte[] Write(object source)
    {
        var type = source.GetType();
        var fields = FieldsOf(type);
        var bytes = new MemoryStream();
        var to = new BinaryWriter(bytes, Encoding.UTF8);
        to.Write((byte)Record.Header);
        foreach (int part in (int[])[Root, -1, 1, 0]) to.Write(part);
        to.Write((byte)Record.Library);
        to.Write(Library);
        to.Write(LibraryName);

        to.Write((byte)Record.Class);
        to.Write(Root);
        to.Write(type.FullName!);
        to.Write(fields.Length);
        foreach (var field in fields) to.Write(field.Name);
        foreach (var field in fields) to.Write(field.FieldType.IsEnum ? ClassMember : PrimitiveMember);
        foreach (var field in fields)
        {
            if (field.FieldType.IsEnum)
            {
                to.Write(field.FieldType.FullName!);
                to.Write(Library);
            }
            else
            {
                to.Write(field.FieldType == typeof(bool) ? Bool : Int32);
            }
        }
        to.Write(Library);
        WriteValues(to, source, fields);
        to.Write((byte)Record.End);
        return bytes.ToArray();
    }

    /// <summary>Fills in the fields that the file has. Throws when it isn't such a file, with nothing filled in.</summary>
    public static void Read(byte[] content, object into)
    {
        var type = into.GetType();
        var record = NrbfDecoder.DecodeClassRecord(new MemoryStream(content));
        if (record.TypeName.FullName != type.FullName) throw new InvalidDataException($"It holds a {record.TypeName.FullName}.");
        var found = new List<(FieldInfo Field, object Value)>();
        foreach (var field in FieldsOf(type))
        {
            if (!record.HasMember(field.Name)) continue;
            found.Add((field, field.FieldType switch
            {
                { IsEnum: true } e => Enum.ToObject(e, record.GetClassRecord(field.Name)!.GetInt32(EnumValue)),
                var t when t == typeof(bool) => record.GetBoolean(field.Name),
                _ => record.GetInt32(field.Name),
            }));
        }
        foreach (var (field, value) in found) field.SetValue(into, value);
    }

    // An enumeration's value is an object of its own; its class is described where it first appears.
    private static void WriteValues(BinaryWriter to, object source, FieldInfo[] fields)
    {
        var described = new Dictionary<Type, int>();
        int lastId = Library;
        foreach (var field in fields)
        {
            object value = field.GetValue(source)!;
            if (value is bool flag)
            {
                to.Write(flag);
                continue;
            }
            if (field.FieldType.IsEnum)
            {
                int id = -++lastId;
                if (described.TryGetValue(field.FieldType, out int first))
                {
                    to.Write((byte)Record.KnownClass);
                    to.Write(id);
                    to.Write(first);
                }
                else
                {
                    described[field.FieldType] = id;
                    to.Write((byte)Record.Class);
                    to.Write(id);
                    to.Write(field.FieldType.FullName!);
                    to.Write(1);
                    to.Write(EnumValue);
                    to.Write(PrimitiveMember);
                    to.Write(Int32);
                    to.Write(Library);
                }
            }
            to.Write(Convert.ToInt32(value));
        }
    }
}
