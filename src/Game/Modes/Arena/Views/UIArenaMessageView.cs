/*
 * Lists those who have attacked the player. An opening shows an empty list, clears the red dot of
 * the records, then fetches them, and Show keeps the result in _attackers.
 */
namespace Game.Modes.Arena;

/// <summary>Who has attacked the player, with a revenge for every defeat.</summary>
public sealed class UIArenaMessageView : UIBaseView<UIArenaMessageComponents>
{
    private List<UIArenaPlayerModel> _attackers = [];

    private static ArenaProxy Arena => ArenaProxy.GetInstance();

    protected override void OnLoadedFunction()
    {
        Ui.Tickets.OnAdd = _ => Arena.OfferTickets();
        // The attacker's index goes along, so _attackers has to keep the order of the reply.
        Ui.PlayerList.AttackCallback = attacker => ArenaFights.Avenge(attacker, _attackers.IndexOf(attacker));
    }

    protected override void OnOpenFunction()
    {
        Show([]);
        // Show([]) has just turned this on; it stays off until the reply is here.
        Ui.Empty.Active = false;
        Arena.entryRedpoint.FightRecord = false;
        NetWorkHelper.Request("pvpclearrecord");
        MSG_ARENA_SHOW_RED_POINT.Post();
        ArenaFights.Look.Get<PvpRecord>(
            "pvpfightrecord", reply => Show(reply.Record.ConvertAll(record => new UIArenaPlayerModel(record))));
    }

    private void Show(List<UIArenaPlayerModel> attackers)
    {
        _attackers = attackers;
        Ui.Empty.Active = attackers.Count == 0;
        Ui.PlayerList.SetModels(attackers, ArenaFromType.Message);
    }
}
