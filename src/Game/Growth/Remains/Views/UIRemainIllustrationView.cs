/*
 * Lists every cell as a foldable group with a count of relics found. The refresh shows one group
 * for each place, ShowGroup passes the members on to ShowRelic only when the group is unfolded,
 * and a tap on a header flips the cell in _unfolded and refreshes everything.
 */
namespace Game.Growth;

/// <summary>The catalogue of every relic. Each cell unfolds into its relics and what their first skills do.</summary>
public sealed class UIRemainIllustrationView : UIBaseView<UIRemainIllustrationComponents>
{
    private const float Unfolded = 90;

    /// <summary>
    /// Holds the ids of the open cells outside the widgets, so a refresh keeps them open; cell 1
    /// starts open.
    /// </summary>
    private readonly HashSet<int> _unfolded = [1];

    private static RemainSystem Remains => SystemsManager.GetInstance().Remain;

    protected override void RefreshLocalizationFunction() => Ui.Groups.Show([.. Remains.Places], ShowGroup);

    private static void ShowRelic(UIRemainIllustrationComponents.Relic line, RemainMember remain)
    {
        line.Card.Show(remain);
        line.Title.Key = remain.Row.RemainsName;
        // A relic at level 0 is described as at level 1, and one without skill data gets an empty
        // text.
        line.Text.Text = SkillConfig.GetSkillData(remain.Row.SkillID)?.GetDescription(Math.Max(1, remain.level)) ?? "";
        line.Card.Clicked.Set(() => UITipsHelper.DisplayTips(UITipsType.RemainsTips, remain.id));
    }

    private void ShowGroup(UIRemainIllustrationComponents.Group group, int cell)
    {
        var members = Remains.GetCellRemains(cell);
        var isUnfolded = _unfolded.Contains(cell);
        group.Header.Name = $"Header{cell}";
        // The cell's icon and name are repeated on its relics' rows, so the first one serves; a
        // place without relics would throw here.
        group.Icon.Show(members[0].Row.CellIcon);
        group.Title.Key = members[0].Row.CellName;
        group.Found.Text = $"{members.Count(remain => !remain.locked)}/{members.Count}";
        group.Arrow.LocalRotation = isUnfolded ? -Unfolded : Unfolded;
        group.Relics.Show(isUnfolded ? members : [], ShowRelic);
        group.Header.Clicked.Set(() =>
        {
            // Remove answers false when the cell was folded, and only then is it added, so one tap
            // always flips the state.
            if (!_unfolded.Remove(cell))
            {
                _unfolded.Add(cell);
            }

            RefreshLocalizationFunction();
        });
    }
}
