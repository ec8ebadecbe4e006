namespace Art.Units;

/// <summary>Columns of the face picture, in two banks.</summary>
public enum FaceStyle { Round, Keen, Calm, Monster, Manly, Merry, Elder, Bright, Almond, Sleepy, Bold, Gentle, Jelly, Cap, Bat, Stone }

/// <summary>Rows of the face picture. Merry faces laugh even when they are calm, but not while they are silent.</summary>
public enum Expression { Calm, Closed, Pain, Shout, Silent }
