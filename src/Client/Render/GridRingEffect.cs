using Host;

namespace Rendering;

/// <summary>The ring below a hero whose skill is ready.</summary>
[Pending(Missing)]
public class GridRingEffect
{
    private const string Missing = "rings below heroes";

    public enum Type { Normal, Skill, Burst }

    [Pending(Missing)]
    public void Change(ModelData model, Type type) => Pending.Note();

    [Pending(Missing)]
    public void Show(bool show) => Pending.Note();

    [Pending(Missing)]
    public void DespawnAll(bool toPool) => Pending.Note();
}
