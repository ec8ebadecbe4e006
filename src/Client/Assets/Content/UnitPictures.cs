using Host;

/// <summary>Painted pictures of those whom the game's tables know by numbers.</summary>
internal static class UnitPictures
{
    /// <summary>Somebody without a place, by the number of his skin.</summary>
    public static Sprite Of(this PictureKind kind, int skin) => kind.Of(IconAtlases.ModelOf($"{skin}"));

    /// <param name="posture">As "waving".</param>
    public static Sprite Of(this PictureKind kind, string posture, int skin) => kind.Of(posture, IconAtlases.ModelOf($"{skin}"));

    public static Sprite Of(this PictureKind kind, string posture, string model) => kind.Of($"{posture}:{model}");

    /// <summary>Those who are at a place, by the numbers of their skins.</summary>
    public static Sprite At(this PictureKind kind, string place, params IEnumerable<int> skins) =>
        kind.Of($"{place}/{string.Join('+', skins.Select(static skin => IconAtlases.ModelOf($"{skin}")))}");

    /// <summary>Who waits on a stage, in the land where it is fought.</summary>
    public static Sprite Of(this PeoplePicture kind, DungeonTable stage) =>
        kind.At(stage.DungeonResources, UnitTable.GetData(BattleLevelTable.GetData(stage.Index).MonIdx1).Skin);
}
