/*
 * Reports toy operations as "Toy" events; Open and Equip each send a second event that lists toys.
 */
namespace Game.Core;

public static partial class BIEventHelper
{
    public enum ToyOperation
    {
        /// <summary>
        /// The later members count on from here, up to 5 for OpenMerge, so inserting one shifts the
        /// numbers sent.
        /// </summary>
        Open = 1,
        Equip,
        LevelUpMax,
        LevelUp,
        OpenMerge,
    }

    public static void SendToy(ToyOperation operation)
    {
        var toys = ToyProxy.GetInstance().Toys;
        SendEvent("Toy", ("toy_type", $"{(int)operation}"));
        if (operation == ToyOperation.Open)
        {
            SendEvent("Toy", ("toy_have", string.Concat(toys.Select(toy => $"{toy.Id},{toy.Quality},{toy.Lv}&"))));
        }
        else if (operation == ToyOperation.Equip)
        {
            // Lists only toys with a hero, such as "2,7,3,10&".
            var carried = toys.Where(toy => toy.RoleId > 0).Select(toy => $"{toy.RoleId},{toy.Id},{toy.Quality},{toy.Lv}&");
            SendEvent("Toy", ("toy_lead", string.Concat(carried)));
        }
    }
}
