namespace Game.Battle;

/// <summary>The row of farewell skills over the hero who has inherited them from fallen friends.</summary>
public sealed class HUDSkill : HUDBase
{
    private const int MostIcons = 3;
    private const float SlotSize = 68;
    private const float IconSize = 44;
    private const float RowY = -84;

    private readonly List<(int Role, int Skill, Sprite? Icon)> _skills = [];
    private readonly Sprite? _slot = Art.Get("ui-slot");

    public int IconCount => Math.Min(_skills.Count, MostIcons);

    /// <summary>Adds a skill once; the hidden half of a skill has no icon of its own.</summary>
    public void Add(int roleID, int skillID)
    {
        if (RoleTableDatas.GetInstance().GetRoleSkillCellTableData(roleID, skillID) is { } row && row.skillID == skillID
            && !_skills.Exists(known => known.Role == roleID && known.Skill == skillID))
        {
            _skills.Add((roleID, skillID, Art.Get(row.skillIcon)));
        }
    }

    public override void Draw(Painter painter)
    {
        for (var i = 0; i < IconCount; i++)
        {
            var center = new Vector2((i - ((IconCount - 1) / 2f)) * SlotSize, RowY);
            DrawCentred(painter, _slot, center, SlotSize);
            DrawCentred(painter, _skills[i].Icon, center, IconSize);
        }
    }

    private static void DrawCentred(Painter painter, Sprite? sprite, Vector2 center, float size)
    {
        if (sprite != null)
        {
            painter.Draw(sprite, Rect.FromCenter(center, new Vector2(size)), Color.White);
        }
    }
}
