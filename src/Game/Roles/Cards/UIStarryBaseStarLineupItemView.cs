namespace Game.Roles;

/// <summary>One place of a lineup: a hero as somebody's record shows them, or the plus that asks for one.</summary>
public sealed class UIStarryBaseStarLineupItemView : PictureButton
{
    private const float UnusedSlot = 0.3f;

    private UIStarryBaseStarLineupItemComponents Parts => field ??= UIStarryBaseStarLineupItemComponents.Bind(this);

    public void Refresh(ItemData? data, Action? onClick = null)
    {
        var role = data == null ? null : RoleTableDatas.GetInstance().GetRoleTableData((int)data.ItemId);
        (Parts.Empty.Active, Parts.Role.Active) = (role == null, role != null);
        Show(role?.backgroundAsset ?? "ui-item-empty");
        Clicked.Set(onClick);
        if (role == null)
        {
            return;
        }

        Parts.Figure.Figure = role.spineAsset;
        Parts.Grade.Show(role.gradeIcon);
        Parts.Constellation.Show(role.collectionIcon);
        Parts.StarNum.Text = $"{data!.StarLevel}";
        Parts.Level.Text = UIHelper.FormatLevel(data.PropLevel);
    }

    /// <summary>Somebody else's empty place asks for nothing, and is barely there.</summary>
    public void SetPlusIconAlpha(bool interactable)
    {
        Parts.Plus.Alpha = interactable ? 1 : 0;
        Alpha = interactable || Parts.Role.Active ? 1 : UnusedSlot;
    }
}
