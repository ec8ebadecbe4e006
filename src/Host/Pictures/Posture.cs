namespace Host;

/// <summary>A moment of a movement.</summary>
/// <param name="Phase">From 0, where the movement begins, to 1.</param>
/// <param name="Face">As <see cref="ModelRenderer.Face"/>.</param>
/// <param name="Turn">Where somebody looks in a picture of his own, in degrees: 180 is towards the eye, less is to the right.</param>
/// <param name="Lean">How far he leans forwards there, in degrees.</param>
public readonly record struct Posture(string Clip, float Phase = .3f, string Face = "calm", float Turn = 160, float Lean = 0)
{
    private static readonly Dictionary<string, Posture> named = new()
    {
        ["upright"] = new("portrait"), ["looking"] = new("breath", Turn: 204),
        ["proud"] = new("proud"), ["waving"] = new("emotion1", .44f, "shout"), ["telling"] = new("chat", .3f, "shout"),
        ["calling"] = new("cutscene", .66f, "shout"), ["glad"] = new("win", .5f, "shout"), ["pleased"] = new("win", .5f),
        ["dreaming"] = new("stretch", .6f, "closed"), ["hosting"] = new("hosting", .3f, "shout"), ["greeting"] = new("greeting", .3f, "shout"),
        ["akimbo"] = new("akimbo", .3f, "shout"), ["confiding"] = new("confiding", .3f, "shout"), ["rejoicing"] = new("rejoicing", .3f, "shout"),
        ["content"] = new("content", .3f, "shout"), ["bringing"] = new("bringing", .3f, "shout"), ["conjuring"] = new("casting1", .5f),
        ["crossed"] = new("crossed", .62f, "shout"), ["strolling"] = new("walk", .2f), ["running"] = new("run", .97f, "shout", 122),
        // In a conversation; the weapon hangs at his side.
        ["speaking"] = new("chat", Turn: 146), ["listening"] = new("chat", .3f, "silent", 146), ["angry"] = new("proud", .3f, "shout", 146),
        ["damage"] = new("hit", .4f, "pain", 146), ["happy"] = new("emotion1", .44f, "shout", 146), ["sad"] = new("emotion2", .26f, "pain", 146),
        ["surprise"] = new("chat", .6f, "shout", 146),
        // Before a fight. Wound up for a level blow, the weapon lies across the picture, and a shield shows its face.
        ["fighting"] = new("versus", .05f, "shout", 165), ["ready"] = new("portrait", Turn: 146), ["striking"] = new("tale", .05f, "shout", 158),
        ["called"] = new("tale", .05f, Turn: 148, Lean: 9), ["roaring"] = new("skill1", .6f, Turn: 168),
    };

    public static Posture Named(string name) => named[name];
}
