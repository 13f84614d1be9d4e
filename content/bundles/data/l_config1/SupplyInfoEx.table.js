// What else belongs to supply boxes.
