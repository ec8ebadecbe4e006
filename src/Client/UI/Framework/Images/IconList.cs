using Host;

/// <summary>Images by name that belong to a template.</summary>
public partial class IconList : QelScenelet
{
    public class Repository : Dictionary<string, Sprite?>;

    [Set] public Repository repository = [];

    public Sprite? GetSprite(string name) => repository.GetValueOrDefault(name);
}
