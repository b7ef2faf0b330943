namespace Game.Meta;

/// <summary>Whether a reward is taken by a tap or through a video.</summary>
public enum TaskPickUpType
{
    Common = 1,
    Ad = 2,
}
