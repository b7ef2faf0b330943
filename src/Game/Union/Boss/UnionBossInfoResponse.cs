namespace Game.Union;

public sealed class UnionBossInfoResponse : UnionCommon
{
    /// <summary>The experience that a sign-in has added.</summary>
    public int SignValue { get; set; }

    public UnionBossInfo? BossInfo { get; set; }
}
