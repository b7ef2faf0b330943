namespace Game.Union;

/// <summary>What every reply about the union begins with.</summary>
public class UnionCommon
{
    public required int Result { get; set; }

    public bool IsSuccess => Result == ApiResult.Success;
}
