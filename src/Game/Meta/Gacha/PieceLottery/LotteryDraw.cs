namespace Game.Meta;

/// <summary>The kinds of draw in the hero-piece lottery.</summary>
public enum LotteryDraw
{
    Once = 1,
    Ten = 2,
    Video = 3,
}
