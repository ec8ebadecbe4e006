namespace Art.Units;

/// <summary>Columns of the face picture.</summary>
public enum FaceStyle { Round, Keen, Calm, Monster, Manly, Merry, Elder }

/// <summary>Rows of the face picture.</summary>
public enum Expression { Calm, Closed, Pain, Shout }
