/*
 * Draws a union's head from the data passed in, looking up the limits for members and experience
 * by its level.
 */
namespace Game.Union;

/// <summary>A union's flag, name, size and level.</summary>
public sealed class UnionBanner : Widget
{
    private UnionBannerComponents Parts => field ??= UnionBannerComponents.Bind(this);

    public void Show(UnionBaseInfo union, bool withId = true)
    {
        var goal = UnionTableDatas.GetMaxExp(union.Lv);
        Parts.Flag.Show(UnionTableDatas.GetFlag(union.Icon));
        Parts.UnionName.Text = union.Name;
        Parts.Facts.Text =
            $"Lv.{union.Lv}    <sprite name=icon-ft-union> {union.PeopleNumber}/{UnionTableDatas.GetMaxPeopleCount(union.Lv)}"
            + (withId ? $"    ID {NickName.Literal(union.Id)}" : "");
        // The cast comes before the division, so that 50 of 200 fills 0.25 of the bar.
        Parts.Experience.Value = (float)union.Exp / goal;
        Parts.Progress.Text = $"{union.Exp}/{goal}";
    }
}
