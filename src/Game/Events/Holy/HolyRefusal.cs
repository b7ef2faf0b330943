namespace Game.Events.Holy;

/// <summary>Why a step of growth is refused. Checks answer with one of these, or with an empty text.</summary>
public static class HolyRefusal
{
    public const string None = "";
    public const string FullLevel = "full level";
    public const string FullStage = "full stage";
    public const string FullStar = "full star";
    public const string NotEnoughCoin = "not enough coin";
    public const string NotEnoughPiece = "not enough piece";
    public const string NotComposed = "not composed";
    public const string AlreadyComposed = "already composed";
}
