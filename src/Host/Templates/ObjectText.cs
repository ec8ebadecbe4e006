using System.Collections;
using System.Numerics;
using System.Text.RegularExpressions;

namespace Host;

/// <summary>
/// Object trees as text. Each line is an object, deeper ones stand further to the right; a line with a
/// plus is a component of the object above it. Values follow as name=value, those with spaces in quotes:
/// <code>
/// lamp at=0,2,1 turn=0,90,0 size=2 tag=Light layer=5 off
///   + ModelRenderer Model=prop/lamp
///   flame
///     + Effect Path=fire Loop=true Target=@lamp
/// </code>
/// A value with @ is another object of the text, or its component of the right kind; for a list there are several with |
/// between. # begins a remark.
/// </summary>
public static partial class ObjectText
{
    /// <summary>A template from a text with one outermost object.</summary>
    public static SceneObject Template(string text, string name)
    {
        var roots = Read(text, name);
        return roots.Count == 1 ? roots[0] : throw new FormatException($"{name}: a template has one outermost object, not {roots.Count}.");
    }

    /// <summary>Puts copies of all objects into the active scene.</summary>
    public static void Open(string text, string name)
    {
        foreach (var root in Read(text, name))
        {
            root.Copy();
            HostObject.DestroyNow(root);
        }
    }

    private static List<SceneObject> Read(string text, string name)
    {
        var roots = new List<SceneObject>();
        var above = new Stack<(int Column, SceneObject Object)>();
        var named = new Dictionary<string, SceneObject>();
        var links = new List<Action>();
        int number = 0;
        foreach (string line in text.Split('\n'))
        {
            number++;
            string[] words = [.. Words().Matches(line).Select(static m => m.Value).TakeWhile(static w => w[0] != '#')];
            if (words.Length == 0) continue;
            int column = line.Length - line.TrimStart().Length;
            try
            {
                while (above.TryPeek(out var top) && top.Column >= column) above.Pop();
                var owner = above.TryPeek(out var outer) ? outer.Object : null;
                if (words[0] == "+")
                {
                    if (owner is null) throw new FormatException("A component needs an object above it.");
                    var component = owner.AddComponent(ComponentNames.Find(words[1]));
                    foreach (string word in words[2..]) SetValue(component, word, named, links);
                    continue;
                }
                var made = owner is null ? SceneObject.NewTemplate(Plain(words[0])) : new SceneObject(Plain(words[0]), owner);
                if (owner is null) roots.Add(made);
                named.TryAdd(made.Name, made);
                foreach (string word in words[1..]) Place(made, word);
                above.Push((column, made));
            }
            catch (Exception e) when (e is FormatException or ArgumentException or IndexOutOfRangeException) { throw Error(e); }

            FormatException Error(Exception e) => new($"{name}, line {number}, '{line.Trim()}': {e.Message}", e);
        }
        foreach (var link in links) link();
        return roots;
    }

    private static void Place(SceneObject o, string word)
    {
        var (key, value) = Pair(word);
        switch (key)
        {
            case "at": o.Transform.LocalPosition = (Vector3)TextValues.Read(value, typeof(Vector3))!; break;
            case "turn": o.Transform.LocalAngles = (Vector3)TextValues.Read(value, typeof(Vector3))!; break;
            case "size": o.Transform.LocalScale = (Vector3)TextValues.Read(value, typeof(Vector3))!; break;
            case "tag": o.Tag = value; break;
            case "layer": o.Layer = (int)TextValues.Read(value, typeof(int))!; break;
            case "off": o.SetActive(false); break;
            default: throw new FormatException($"An object has no '{key}'.");
        }
    }

    private static void SetValue(Component component, string word, Dictionary<string, SceneObject> named, List<Action> links)
    {
        var (key, value) = Pair(word);
        var (kind, set) = ComponentNames.Member(component.GetType(), key);
        if (!value.StartsWith('@')) set(component, TextValues.Read(value, kind));
        else links.Add(() => set(component, Linked(named, value[1..], kind)));
    }

    private static object Linked(Dictionary<string, SceneObject> named, string name, Type kind)
    {
        if (kind.IsGenericType && kind.GetGenericTypeDefinition() == typeof(List<>))
        {
            var list = (IList)Activator.CreateInstance(kind)!;
            foreach (string one in name.Split('|')) list.Add(Linked(named, one, kind.GetGenericArguments()[0]));
            return list;
        }
        if (!named.TryGetValue(name, out var found)) throw new FormatException($"There is no object '{name}'.");
        return kind == typeof(SceneObject) ? found
            : found.GetComponent(kind) is { } component ? component
            : throw new FormatException($"'{name}' has no {kind.Name}.");
    }

    private static (string, string) Pair(string word)
    {
        int equals = word.IndexOf('=');
        return equals < 0 ? (word, "true") : (word[..equals], Plain(word[(equals + 1)..]));
    }

    private static string Plain(string word) => word.Trim('"');

    [GeneratedRegex("""(?:[^\s"]|"[^"]*")+""")]
    private static partial Regex Words();
}
