namespace Engine.Animation;

/// <summary>The side a figure looks to.</summary>
public enum Facing { Right, Left }
