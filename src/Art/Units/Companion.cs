namespace Art.Units;

/// <summary>Who sits on somebody's left shoulder.</summary>
public enum Companion { None, Raven, Lark, Cat, Dragon, Bear, Bees }
