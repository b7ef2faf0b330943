namespace Engine.Animation;

/// <summary>Where a clip's tracks go after their last key: back to rest, nowhere, or round to their first key.</summary>
public enum ClipEnding { Rest, Hold, Loop }
