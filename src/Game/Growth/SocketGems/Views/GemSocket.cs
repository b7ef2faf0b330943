/*
 * Draws one socket from the gem that the system reports for its label, and remembers that gem so
 * that the next Show can tell a change.
 */
namespace Game.Growth;

/// <summary>One of the six sockets. While empty it shows the shape that fits.</summary>
public sealed class GemSocket : Button
{
    private const float EmptyAlpha = 0.3f;

    private int _gemID;

    private GemSocketComponents Parts => field ??= GemSocketComponents.Bind(this);

    public void Show(int label, bool isChosen, bool sparklesIfNew)
    {
        var gems = SystemsManager.GetInstance().socketGemSystem;
        var gemID = gems.GetEquippedGem(label)?.id ?? 0;
        Parts.Chosen.Active = isChosen;
        // An empty socket borrows the icon of the first gem of its label, so each label needs at
        // least one gem in the table.
        Parts.Gem.Show(PropTableDatas.GetInstance().GetPropTableData(gemID > 0 ? gemID : gems.tableDatas.OfLabel(label)[0].id)?.iconName);
        (Parts.Gem.Grey, Parts.Gem.Alpha) = (gemID == 0, gemID > 0 ? 1 : EmptyAlpha);
        var level = gemID > 0 ? " " + UIHelper.FormatLevel(PropProxy.GetInstance().GetPropLevel(gemID)) : "";
        Parts.Caption.Text = Localization.Format($"镶嵌页签{label}文字") + level;
        if (sparklesIfNew && gemID != _gemID)
        {
            Parts.Gem.PopIn(from: 2);
            Parts.Sparkle.Play();
            UIManager.GetInstance().PlayOneShot("gem");
        }

        // Stored even without sparkles, so a gem shown quietly does not sparkle at a later
        // refresh.
        _gemID = gemID;
    }
}
