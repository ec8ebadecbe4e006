namespace Art.Units;

public enum HairStyle { Short, Long, Flowing, Ponytail, TwinTails, Bob, Braids, SideBraid, Buns, Spiky, Curls, Crop, Tonsure, Wild, Knot }
