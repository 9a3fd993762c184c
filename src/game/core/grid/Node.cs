using System.Numerics;

namespace Zelk;

/// <summary>A cell of a level's grid.</summary>
public sealed class Node
{
    public int x;
    public int y;

    /// <summary>The height of the ground.</summary>
    public float yCoord;

    public float xCoord;
    public float zCoord;
    public float zMin;
    public float zMax;
    public int ID;
    public bool walkable;

    /// <summary>Shut by a door.</summary>
    public bool lockable;

    /// <summary>Does not block sight, though nobody can stand there.</summary>
    public bool visibility;

    /// <summary>Who stands there or is about to; 0 for nobody.</summary>
    public int busyId;

    /// <summary>In a path: the step into this cell is diagonal.</summary>
    public bool diagonal;

    public Node()
    {
    }

    public Node(int x, int y, float height, int ID, float xCoord, float zCoord, bool walkable, bool lockable = false, int busyId = 0)
    {
        (this.x, this.y, yCoord, this.ID) = (x, y, height, ID);
        (this.xCoord, this.zCoord) = (xCoord, zCoord);
        (this.walkable, this.lockable, this.busyId) = (walkable, lockable, busyId);
    }

    /// <summary>A step of a path.</summary>
    public Node(Node cell, bool diagonal)
        : this(cell.x, cell.y, cell.yCoord, cell.ID, cell.xCoord, cell.zCoord, cell.walkable, cell.lockable, cell.busyId)
    {
        (zMin, zMax, visibility) = (cell.zMin, cell.zMax, cell.visibility);
        this.diagonal = diagonal;
    }

    public Vector3 GetPosition() => new(xCoord, yCoord, zCoord);

    public bool CanWalkable(int pathid, bool bypass) => walkable && (!bypass || busyId == 0 || busyId == pathid);

    /// <summary>Closed to this owner: held by another, or free but shut.</summary>
    public bool isLockable(int pathid) => busyId != 0 ? busyId != pathid : lockable;
}
