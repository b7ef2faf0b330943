namespace Game.Roles;

/// <summary>The head of every pop-up with good news about a hero: rays, the cheering hero and a ribbon.</summary>
public sealed class RoleCelebration : Widget
{
    private const float RibbonDrop = 80;

    public string TitleKey { get; set; } = "";

    private RoleCelebrationComponents Parts => field ??= RoleCelebrationComponents.Bind(this);

    public void Play(int roleID)
    {
        var quality = RoleTableDatas.GetInstance().GetRoleTableData(roleID)?.gradeLevel ?? 1;
        Parts.Glow.Color = Theme.ColorOf(ItemCard.QualityName(quality));
        Parts.Hero.ShowRole(roleID);
        Parts.Hero.PopIn(from: 0.5f);
        Parts.Confetti.Play();
        Parts.Ribbon.KillTweens();
        Parts.Ribbon.LocalPosition = new Vector2(0, -RibbonDrop);
        Parts.Ribbon.TweenLocalY(0, 0.45f).WithEase(Ease.OutBounce).Unscaled();
    }

    protected override void OnBuilt() => Parts.Title.Key = TitleKey;
}
