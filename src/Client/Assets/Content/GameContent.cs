using System.Text;
using Host;

/// <summary>Teaches the host what the game's packs hold.</summary>
public static class GameContent
{
    /// <summary>To be called at the start, before other sources of content are added.</summary>
    public static void Connect()
    {
        ComponentNames.AddFrom(typeof(GameContent).Assembly);
        // A window is made from its class; its file only names it.
        ContentKinds.Set(".window", static (_, content) => Templates.Find(Encoding.UTF8.GetString(content).Trim()), shared: true);
        ContentKinds.Set(".icons", static (_, content) => IconAtlases.Make(Encoding.UTF8.GetString(content).Trim()));
        BuiltIn.Add(new DerivedContent());
    }
}
