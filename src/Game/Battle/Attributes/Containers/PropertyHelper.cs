using static Game.Config.GameConstants;

namespace Game.Battle;

public static class PropertyHelper
{
    /// <summary>Turns the partner type into the tag of that partner, and a tag back into the partner type.</summary>
    public static int ConvertType(int origionType, int spriteTableID)
    {
        if (SET_PARTNER_TAG.Contains(origionType))
        {
            return SPRITE_TYPE_BIOLOGY_PARTNER;
        }

        var isKnownPartner = origionType == SPRITE_TYPE_BIOLOGY_PARTNER && spriteTableID >= 1;
        return isKnownPartner ? TableDatas.GetRow("partner", spriteTableID).Int("Tag") : origionType;
    }
}
