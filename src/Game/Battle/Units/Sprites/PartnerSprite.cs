namespace Game.Battle;

/// <summary>A small friend who fights beside the role.</summary>
public sealed class PartnerSprite(int sprID, SpriteRow row) : TeamSprite(sprID, row)
{
    /// <summary>The partner's family, one of <see cref="GameConstants.SET_PARTNER_TAG"/>.</summary>
    public int tag { get; } = int.TryParse(TableDatas.GetPartner(row.ID, "Tag"), out var number) ? number : 0;
}
