/*
 * Builds a grid of 18 cells, six to a row, in which pictures can be dragged about, with one shared
 * ghost as the copy under the pointer. The cell that is pressed handles the whole drag: it shows
 * the ghost and colours every cell by whether it would take the thing, moves the ghost along, and
 * on release looks for the cell under the pointer. Cells reach each other through the scene's
 * list, so each needs its Scene and Ghost before the first press.
 */
using System.Numerics;
using Xunit;
using Zelk.Engine;

namespace Zelk.Gallery;

/// <summary>Things dragged from cell to cell, as the inventory does it: a copy follows the pointer, and the cells show where it fits.</summary>
public sealed class DragScene : GalleryScene
{
    readonly List<Cell> cells = [];

    public override void Build()
    {
        var page = new Page();
        page.Text("Drag a thing into another cell. Medicine does not fit the red ones.", 60, 40, 900, 30).FontSize = 20;
        var ghost = page.Widget("ItemCell", 0, 0);
        string[] things = ["revolver", "medkit", "rope", "bread", "syringe", "wrench"];
        for (var i = 0; i < 18; i++)
        {
            // Column is i % 6 and row is i / 6, each 90 apart: cell 8 is column 2, row 1, so it
            // stands at 240, 190.
            var made = page.Widget("ItemCell", 60 + (i % 6 * 90), 100 + (i / 6 * 90));
            var cell = made.Add<Cell>();
            cell.Scene = this;
            cell.Ghost = ghost.Get<RectNode>()!;
            // The last row, cells 12 to 17, is the strict one. The first row starts out full, as
            // there are six things, and the rest start empty.
            cell.Strict = i >= 12;
            cell.Thing = i < things.Length ? things[i] : "";
            cells.Add(cell);
        }
        // The ghost was made before the cells, so it is moved behind them in the order of siblings
        // to be drawn over them.
        ghost.SiblingIndex = 100;
        ghost.Active = false;
        // The ghost hangs right under the pointer and must not catch what is meant for the cells.
        // It is inactive by now, hence inactiveToo.
        foreach (var graphic in ghost.GetAllInChildren<Graphic>(inactiveToo: true))
            graphic.CatchesPointer = false;
    }

    public override void Check()
    {
        App.Current.RunFrames(2);
        Drag(0, 8);
        Assert.Equal(("", "revolver"), (cells[0].Thing, cells[8].Thing));
        // Cell 13 is strict and refuses medicine, so the medkit stays at home. The next drag fails
        // for another reason: cell 2 already holds the rope.
        Drag(1, 13);
        Assert.Equal(("medkit", ""), (cells[1].Thing, cells[13].Thing));
        Drag(1, 2);
        Assert.Equal(("medkit", "rope"), (cells[1].Thing, cells[2].Thing));

        void Drag(int from, int to) => Page.Play().Drag(Page.Middle(cells[from].SceneObject), Page.Middle(cells[to].SceneObject)).Run();
    }

    sealed class Cell : Component, IPointerDown, IDrag, IPointerUp
    {
        string thing = "";

        public DragScene Scene { get; set; } = null!;

        public RectNode Ghost { get; set; } = null!;

        public bool Strict { get; set; }

        public string Thing
        {
            get => thing;
            set
            {
                thing = value;
                Show(SceneObject, value);
            }
        }

        public void OnPointerDown(PointerEvent e)
        {
            // An empty cell has nothing to lift, so no ghost appears and no cell changes its look.
            if (thing.Length == 0)
                return;
            Ghost.SceneObject.Active = true;
            Show(Ghost.SceneObject, thing);
            Ghost.SceneObject.Position = new Vector3(e.Position, 0);
            Ghost.Pivot = new Vector2(0.5f);
            foreach (var cell in Scene.cells)
                cell.SceneObject.Get<Frame>()!.Look = cell.Takes(thing) ? FrameState.Accepts : cell.Strict ? FrameState.Refuses : FrameState.Normal;
        }

        public void OnDrag(PointerEvent e) => Ghost.SceneObject.Position = new Vector3(e.Position, 0);

        public void OnPointerUp(PointerEvent e)
        {
            Ghost.SceneObject.Active = false;
            foreach (var cell in Scene.cells)
                cell.SceneObject.Get<Frame>()!.Look = FrameState.Normal;
            foreach (var cell in Scene.cells)
            {
                // A cell that is full never takes anything, the source included, so a drop on
                // itself, on a full cell or outside the grid leaves the thing where it was.
                if (!cell.Takes(thing) || !RectNode.Of(cell.SceneObject)!.ContainsScreenPoint(e.Position))
                    continue;
                (cell.Thing, Thing) = (thing, "");
                return;
            }
        }

        /// <summary>
        /// The pattern covers both names before Strict is applied: a strict cell refuses medkit and
        /// syringe, a plain one takes either as long as it is empty.
        /// </summary>
        bool Takes(string what) => thing.Length == 0 && !(Strict && what is "medkit" or "syringe");

        static void Show(SceneObject cell, string what)
        {
            var picture = cell.Find("Picture")!.Get<Picture>()!;
            picture.Sprite = what.Length > 0 ? App.Current.Assets.Load<Sprite>("UI/Items/" + what) : null;
            picture.Enabled = what.Length > 0;
        }
    }
}
