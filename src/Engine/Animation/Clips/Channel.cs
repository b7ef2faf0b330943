namespace Engine.Animation;

/// <summary>What a track changes. Turn, X and Y are added to the resting value; the others multiply it.</summary>
public enum Channel { Turn, X, Y, Sx, Sy, Scale, Alpha, Squint, Active }
