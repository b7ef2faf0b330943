/*
 * Presents a finished promotion with a flash, a celebration and rows of bonuses that fly in one
 * after another. OnOpenFunction starts the effects, while RefreshLocalizationFunction only writes
 * texts and values. Both call ShowBonuses, which creates or refills the rows without moving them.
 */
namespace Game.Roles;

/// <summary>The result of a promotion: the new stars, what they unlocked, and the hero's bonuses before and after.</summary>
public sealed class UIRolePromotionView : UIBaseView<UIRolePromotionComponents, UIRoleUpgradeModel>
{
    private const float SecondsApart = 0.28f;
    private const float FlySeconds = 0.6f;
    private const float FlyDistance = 1500;

    public override UIModel CreateSample() => RoleSamples.Unlocks(cellIndex: 5);

    protected override void OnOpenFunction()
    {
        // With reduced motion the flash starts at 0, so the tween below has nothing visible to do.
        Ui.Flash.Alpha = Comfort.ReducedMotion ? 0 : 1;
        Ui.Flash.TweenAlpha(0, 0.4f).Unscaled().OwnedBy(OpenScope);
        Ui.Celebration.Play(Model.RoleID);
        Ui.Stars.SetStarNumWithEnterTween(Model.PromotionLv);
        // The rows must exist before the loop can send them flying.
        ShowBonuses();
        foreach (var (index, row) in Ui.Attributes.Index())
        {
            FlyIn(row.Root, index * SecondsApart);
        }
    }

    protected override void RefreshLocalizationFunction()
    {
        Ui.LevelAndName.Text = RoleTexts.LevelAndName(Model.RoleSystem, Model.RoleID);
        Ui.Unlocks.Show(Model);
        ShowBonuses();
    }

    private void ShowBonuses()
    {
        var bonuses = Model.RoleSystem.tableDatas.GetRolePromotionAttributeBonusList(Model.RoleID, Model.PromotionLv);
        // Drops bonuses that are 0 on both sides; one that goes from 0 to a value, or back to 0,
        // stays.
        Ui.Attributes.Show(bonuses.FindAll(bonus => bonus.Before != 0 || bonus.After != 0), (row, bonus) =>
        {
            row.Icon.Show(AttributeMsgTableData.GetIconName(bonus.AttributeID));
            row.Title.Text = AttributeMsgTableData.GetName(bonus.AttributeID);
            row.Before.Text = RoleTexts.SignedPercent(bonus.Before);
            row.After.Text = RoleTexts.SignedPercent(bonus.After);
        });
    }

    private void FlyIn(Widget row, float delay)
    {
        // Set at once, so the row is hidden and off to the side during its delay. The third row
        // waits 2 × 0.28 = 0.56 seconds and arrives at 1.16.
        row.Alpha = 0;
        row.LocalPosition = new Vector2(FlyDistance, 0);
        new Sequence()
            .With(row.TweenLocalX(0, FlySeconds).WithEase(Ease.OutCubic))
            .With(row.TweenAlpha(1, SecondsApart))
            .WithDelay(delay).Unscaled().OwnedBy(OpenScope);
    }
}
