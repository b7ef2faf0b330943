/*
 * Runs one guide at a time. A tutorial event picks the row and the level, and each Update then
 * either ends the guide or shows exactly one of three hands: the row's own, or the one that swipes
 * down or up. A null _row means that no guide is under way. HideHands leaves _row alone, so the
 * next Update brings the hand back.
 */
namespace Game.Home;

/// <summary>Points at a growth row until it has reached a level; while the row is out of sight it shows which way to swipe.</summary>
public sealed class SoftGuide(UIMainGrowthPanel panel, Widget handToDown, Widget handToUp)
{
    private const string GuideEvent = "1";
    private const float CenterSeconds = 0.25f;

    private UIMain_AttributeItemView? _row;
    private int _targetLevel;
    /// <summary>
    /// Where the row lay at the last Update without a drag; inner at the start of a guide.
    /// </summary>
    private CheckTargetIsInContainer.eRelativePosition _side;

    public bool InGuide => _row != null;

    /// <summary>Points at an attribute's row until it has that level.</summary>
    public static void PointAt(int attributeID, int level) => MSG_TUTORIAL_EVENT.Post(GuideEvent, [$"{attributeID}", $"{level}"]);

    public void OnTutorialEvent(string information, string[] arguments)
    {
        if (information == GuideEvent)
        {
            ShowHand_GuideClick(Argument(0), Argument(1));
        }

        // A missing or unreadable argument counts as 0.
        int Argument(int index) => int.TryParse(arguments.ElementAtOrDefault(index), out var value) ? value : 0;
    }

    public void Update()
    {
        if (_row == null)
        {
            return;
        }

        if (GetAttributeLv(_row.attributeID) >= _targetLevel)
        {
            End();
        }
        else
        {
            CheckPosition(_row, panel.List);
        }
    }

    public void HideHands()
    {
        _row?.DisplaySimpleHande(false);
        handToDown.Active = handToUp.Active = false;
    }

    private static int GetAttributeLv(int id) => SystemsManager.GetInstance().AttributeGrowthSystem.GetCurrentLv(id);

    private void End()
    {
        HideHands();
        _row = null;
    }

    /// <summary>
    /// An unknown attribute or a level already reached leaves a running guide as it is. Hands are
    /// hidden before _row changes, or the previous row would keep its own hand.
    /// </summary>
    private void ShowHand_GuideClick(int attributeID, int targetLevel)
    {
        if (panel.Rows.FirstOrDefault(row => row.attributeID == attributeID) is { } guided && GetAttributeLv(attributeID) < targetLevel)
        {
            HideHands();
            (_row, _targetLevel, _side) = (guided, targetLevel, CheckTargetIsInContainer.eRelativePosition.inner);
        }
    }

    private void CheckPosition(UIMain_AttributeItemView row, ScrollView list)
    {
        var side = CheckTargetIsInContainer.Relate(row.WorldRect, list.WorldRect);
        handToUp.Active = side == CheckTargetIsInContainer.eRelativePosition.top;
        handToDown.Active = side == CheckTargetIsInContainer.eRelativePosition.bottom;
        row.DisplaySimpleHande(!handToUp.Active && !handToDown.Active);
        // During a drag _side keeps its old value, so a row dragged from top to inner still counts
        // as a change on release and is then centred. A change that starts from inner moves
        // nothing, which lets the player scroll away from the row.
        if (list.IsDragging)
        {
            return;
        }

        // A flick may have carried the row past already.
        if (side != _side && _side != CheckTargetIsInContainer.eRelativePosition.inner)
        {
            list.GlideTo(list.OffsetCentering(row), CenterSeconds);
        }

        _side = side;
    }
}
