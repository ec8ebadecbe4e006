namespace Art.Units;

/// <summary>What people wear when they aren't dressed for their trade.</summary>
public enum Clothes { Jumper, Coat, Gown, Oilskin }
