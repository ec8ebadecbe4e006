using System.Reflection;
using System.Runtime.Loader;
using Referee.Inside;

namespace Referee;

/// <summary>
/// The game's state is static, so a second world needs the game's assemblies a second time. No type of theirs is the
/// same on both sides: only texts and bytes go in and out, through <see cref="RefereeWorld"/>.
/// </summary>
internal sealed class SeparateWorld : AssemblyLoadContext
{
    public SeparateWorld() : base("referee")
    {
        var door = LoadFromAssemblyName(typeof(RefereeWorld).Assembly.GetName()).GetType(typeof(RefereeWorld).FullName!, throwOnError: true)!;
        Open = door.GetMethod(nameof(RefereeWorld.Open))!.CreateDelegate<Action<string, string, byte[], Action<string>>>();
        Judge = door.GetMethod(nameof(RefereeWorld.Judge))!.CreateDelegate<Func<byte[], byte[]>>();
        Close = door.GetMethod(nameof(RefereeWorld.Close))!.CreateDelegate<Action>();
    }

    public Action<string, string, byte[], Action<string>> Open { get; }
    public Func<byte[], byte[]> Judge { get; }
    public Action Close { get; }

    // The runtime's own libraries lie elsewhere, and are shared.
    protected override Assembly? Load(AssemblyName assemblyName) =>
        Path.Combine(AppContext.BaseDirectory, assemblyName.Name + ".dll") is var file && File.Exists(file)
        && !assemblyName.Name!.StartsWith("System.", StringComparison.Ordinal) ? LoadFromAssemblyPath(file) : null;
}
